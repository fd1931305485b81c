/*
 * Tests what a window offers for its own parts: lookup by name, sliding, items copied from a
 * hidden model, listeners and guide mode. The constructor replaces the plain SecondWindow template
 * with a richer one and opens it, so the tests start with that window open. They then act through
 * the window or a Robot and compare names, keys and positions with those in the template.
 */
namespace Game.Tests;

public sealed class UIBaseTests : WindowTest
{
    private readonly SecondWindow window;

    public UIBaseTests()
    {
        // Overwrites the template that the base constructor wrote, so it has to come before the
        // window is opened.
        Write("UI/SecondWindow/SecondWindow",
            """
            <panel class="SecondWindow">
              <text name="hint" at="0 400"/>
              <panel name="shelf"/>
              <panel name="gift_card" class="UIBase" active="false">
                <button name="take" size="200 200"/>
                <panel name="star" class="UIBase" active="false"><image name="glow"/></panel>
              </panel>
              <canvas name="sorted" order="3"/>
            </panel>
            """);
        window = UIManager.OpenUIWindow<SecondWindow>()!;
    }

    [Fact]
    public void PartsAreFoundByNameAndSlideToWhereTheTemplateHasThem()
    {
        // The verbatim string holds a backslash and an n as two characters; SetText has to turn
        // them into a line break.
        window.SetText("hint", @"one\ntwo");
        Assert.Equal("one\ntwo", window.GetText("hint").Value);
        Assert.Contains("dont find ->nothing<-", Assert.Throws<ArgumentException>(() => window.GetText("nothing")).Message);
        Assert.Contains("GetImage ->hint<-", Assert.Throws<ArgumentException>(() => window.GetImage("hint")).Message);

        // The template puts the hint at (0, 400). Going out to the left takes 1000 from x and
        // keeps y, and coming in from above ends at the template's place, not at where the last
        // slide stopped.
        window.MoveOut("hint", SlidePart.Side.Left, 0.2f);
        Robot.Run(1);
        Assert.Equal(new Vector2(-1000, 400), window.GetRectTransform("hint").AnchoredPosition);
        window.MoveIn("hint", SlidePart.Side.Up, 0.2f);
        Robot.Run(1);
        Assert.Equal(new Vector2(0, 400), window.GetRectTransform("hint").AnchoredPosition);
        window.MoveOut("hint", SlidePart.Side.Right, 0.2f);
        Robot.Run(1);
        Assert.False(window.Object.IsActive);

        // A part that was destroyed gives another exception than a name that was never in the
        // template.
        window.GetObject("hint").DestroyNow();
        Assert.Throws<InvalidOperationException>(() => window.GetObject("hint"));
    }

    [Fact]
    public void ItemsHaveKeysAndListenersOfTheirOwn()
    {
        // Items are numbered by their model within their owner, from 0, whether active or not. So
        // the star in the second card of the first window has the key
        // SecondWindow0_gift_card1_star0.
        var first = window.CreateItem("gift_card", "shelf", isActive: false);
        var second = window.CreateItem("gift_card", "shelf");
        var star = second.CreateItem("star", "take");
        Assert.Equal("SecondWindow0_gift_card1_star0", star.UIEventKey);
        Assert.Same(first, window.GetItemByKey("SecondWindow0_gift_card0"));
        Assert.Same(star.GetObject("glow"), window.GetItem("gift_card[1].star[0].glow"));
        Assert.False(window.GetItemIsExist("gift_card[2]"));
        Assert.Throws<ArgumentException>(() => window.CreateItem("hint", "shelf"));

        List<UIBase> heard = [];
        second.AddOnClickListener("take", input => heard.Add(UIManager.GetUIBaseByEventKey(input.EventKey)));
        star.AddEventListener(GameEventEnum.StarChange, _ => heard.Add(star));
        // Both cards have a button of this name, but the first card is inactive, so the tap
        // reaches the second.
        Robot.Tap("take");
        Robot.Run(0.3f);
        // Cleaning must also drop the star's event listener; otherwise the dispatch below would
        // add the star to the list.
        window.CleanItem();
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);

        Assert.Equal([second], heard);
        Assert.Empty(window.GetObject("shelf").Children);
        Assert.Throws<ArgumentException>(() => window.GetItemByKey("SecondWindow0_gift_card0"));
        // With the shelf empty, numbering starts at 0 again.
        Assert.Equal(0, window.CreateItem("gift_card", "shelf").UIID);
    }

    [Fact]
    public void GuideModeLiftsAPartAboveAVeilAndLetsItDownAsItWas()
    {
        // The veil's canvas has order 900 and fills the layer, so it catches the pointer above the
        // card until guide mode lifts the button.
        Write("Veil", """<canvas order="900" anchor="fill"><touch name="veil" anchor="fill"/></canvas>""");
        Templates.Create("Veil", UIManager.UILayerManager.GetUICameraDataByKey().PopUpLayerParent);
        var card = window.CreateItem("gift_card", "shelf");
        var place = Robot.PlaceOf(card.GetObject("take"));
        Assert.Equal("veil", Pointers.At(place)!.Name);

        card.SetGuideMode("take");
        window.SetGuideMode("sorted", 8);
        Assert.Equal("take", Pointers.At(place)!.Name);

        window.ClearGuideModel();
        Assert.Equal("veil", Pointers.At(place)!.Name);
        // The canvas had its own order 3 in the template and was lifted with 8; clearing must
        // restore 3, not remove the sorting.
        Assert.True(window.GetCanvas("sorted") is { Order: 3, Layer: SortingLayer.Default, OverrideSorting: true });
        // This part is no longer lifted, so cancelling it logs one error. Taking that error keeps
        // Dispose from failing the test.
        window.CancelGuideModel(window.GetObject("sorted"));
        Assert.Single(TakeTrouble());
    }
}
