/*
 * Writes small template, frame and style files into a temporary folder and checks the object trees
 * that Templates.Create builds from them, or the mistakes that it throws. Open writes the files
 * and must run before Create; a test may call it again to replace the template. The two components
 * at the top are what the XML aims at: one receives children, settings and handler calls, the
 * other raises the event that is bound to a handler.
 */
namespace Engine.Tests;

public sealed class QuitWindowForTest : Component
{
    /// <summary>
    /// Filled from the panel that is called "uiRoot" in the XML, so the match must bridge the
    /// different case of the letters.
    /// </summary>
    public SceneObject UIRoot = null!;
    public List<RectTransform> Rows = [];
    /// <summary>
    /// What the setter throws has to reach the author of the XML: the test of mistakes looks for
    /// "too cheap" behind the file, the line and the setting.
    /// </summary>
    public int Price { get; set => field = value >= 0 ? value : throw new ArgumentException("too cheap"); }
    public SpriteSet? Pictures { get; set; }
    /// <summary>
    /// Sums the arguments instead of counting calls, so a 7 proves that the number in
    /// "OnClickRow(7)" arrived.
    /// </summary>
    public int Clicks;

    public void OnClickRow(int row) => Clicks += row;
}

public sealed class PressForTest : Component
{
    public event Action? Click;
    public void Press() => Click?.Invoke();
}

public sealed class TemplateTests : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void NamesBecomeFieldsAndEventsFindTheirHandlers()
    {
        Open("""
            <panel class="QuitWindowForTest" price="40" size="300 200">
              <panel name="uiRoot" style="wide">
                <panel name="rows"/>
                <panel name="rows" at="0 -50" class="PressForTest" click="OnClickRow(7)"/>
              </panel>
            </panel>
            """);
        var window = Templates.Create("UI/Quit")!;
        var quit = window.Get<QuitWindowForTest>()!;
        Assert.Equal("Quit", window.Name);
        Assert.Equal(40, quit.Price);
        // The XML gives this panel no size of its own; 900 by 50 comes from the style "wide" in
        // styles.xml.
        Assert.Equal(new Vector2(900, 50), quit.UIRoot.Rect!.Size);
        // Both panels called "rows" end up in the one list, in the order of the XML: the first has
        // no "at" and stays at 0, the second lies at -50.
        Assert.Equal([0, -50], quit.Rows.Select(row => row.AnchoredPosition.Y));
        window.GetInChildren<PressForTest>()!.Press();
        Assert.Equal(7, quit.Clicks);
        Assert.True(quit.UIRoot.IsActive);
    }

    [Fact]
    public void AFrameStandsAroundItsContent()
    {
        Open("""
            <frame path="UI/Card" class="QuitWindowForTest" price="3" title="Quit?" width="700">
              <panel name="rows"/>
              <text slot="foot" name="note"/>
              <panel name="rows"/>
            </frame>
            """);
        var window = Templates.Create("UI/Quit")!;
        Assert.Equal(3, window.Get<QuitWindowForTest>()!.Price);
        // Children without a slot fill the unnamed one, which is why both rows stand together
        // although the note was written between them. The note goes to the slot "foot" and drives
        // out the "usual" panel there.
        Assert.Equal(["title", "rows", "rows", "uiRoot", "note"], window.Children.Select(static child => child.Name));
        Assert.Equal("Quit?", window.Children[0].Get<Text>()!.Value);
        // The frame puts the width into size="{width} 50", and that size wins over the 900 of the
        // style.
        Assert.Equal(new Vector2(700, 50), window.Children[0].Rect!.Size);

        Open("<frame path='UI/Card'/>");
        var plain = Templates.Create("UI/Quit")!;
        // With nothing to fill them, the unnamed slot leaves no trace and "foot" keeps its own
        // content. The missing width lets the 900 of the style stand.
        Assert.Equal(["title", "uiRoot", "usual"], plain.Children.Select(static child => child.Name));
        Assert.Equal(new Vector2(900, 50), plain.Children[0].Rect!.Size);
    }

    [Theory]
    [InlineData("<panel>\n<lamp/></panel>", 2, "unknown element <lamp>")]
    [InlineData("<panel>\n<panel colr='1'/></panel>", 2, "no setting \"colr\"")]
    [InlineData("<panel\n size='1 x'/>", 1, "\"x\" is no number")]
    [InlineData("<panel style='nice'/>", 1, "no style \"nice\"")]
    [InlineData("<panel class='QuitWindowForTest' price='-1'/>", 1, "price=\"-1\": too cheap")]
    [InlineData("<panel class='Nobody'/>", 1, "no component class \"Nobody\"")]
    [InlineData("<panel class='QuitWindowForTest'>\n\n<panel class='PressForTest' click='OnClickRaw(1)'/></panel>", 3, "no component above has a handler \"OnClickRaw\"")]
    [InlineData("<frame path='UI/Lost'/>", 1, "there is no frame UI/Lost")]
    [InlineData("<frame path='UI/Card'>\n<panel slot='hat'/></frame>", 2, "UI/Card has no slot \"hat\"")]
    [InlineData("<panel>\n<frame path='UI/Card' titel='Quit'/></panel>", 2, "no setting \"titel\"")]
    [InlineData("<sprite sprite='lost_sprite'/>", 1, "there is no such sprite")]
    [InlineData("<panel class='QuitWindowForTest' pictures='lost_'/>", 1, "pictures=\"lost_\": there is no sprite whose name begins so")]
    [InlineData("<panel>\n<panel></panel>", 2, "panel")]
    public void AMistakeIsToldWithFileAndLine(string xml, int line, string text)
    {
        Open(xml);
        var mistake = Assert.Throws<ContentException>(() => Templates.Create("UI/Quit"));
        Assert.StartsWith($"UI/Quit.xml:{line}: ", mistake.Message);
        Assert.Contains(text, mistake.Message);
    }

    [Fact]
    public void WhatAnObjectLacksIsToldWhereItsClassIsNamed()
    {
        Open("""
            <panel>
              <template path="UI/Shared"/>
              <frame path="UI/Hat"/>
              <frame path="UI/Hat" class="PressForTest"/>
            </panel>
            """);
        File.WriteAllText(Path.Combine(folder, "UI", "Shared.xml"), "<!-- A row. -->\n<panel class='PressForTest'/>");
        File.WriteAllText(Path.Combine(folder, "UI", "Hat.frame.xml"), "<panel class='PressForTest'/>");
        Assert.Equal(["UI/Shared.xml:2: no hat", "UI/Hat.frame.xml:1: no hat", "UI/Quit.xml:4: no hat"],
            Templates.Create("UI/Quit")!.Children.Select(static child => child.Mistake("no hat").Message));
    }

    private void Open(string xml)
    {
        Templates.AddClasses(GetType().Assembly);
        Directory.CreateDirectory(Path.Combine(folder, "UI"));
        File.WriteAllText(Path.Combine(folder, "styles.xml"), "<styles><style name='wide' size='900 50'/></styles>");
        File.WriteAllText(Path.Combine(folder, "UI", "Quit.xml"), xml);
        File.WriteAllText(Path.Combine(folder, "UI", "Card.frame.xml"), """
            <panel>
              <text name="title" value="{title}" style="wide" size="{width} 50"/>
              <slot/>
              <panel name="uiRoot"/>
              <slot name="foot"><panel name="usual"/></slot>
            </panel>
            """);
        // Comes after all files are written, so that it can't meet a folder that is half filled.
        Templates.Open(folder);
    }
}
