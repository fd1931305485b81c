/*
 * Checks a list that makes row objects only for what is in view and uses them again while it
 * scrolls. Open writes a small template and creates the list from it, the tests then set Count,
 * scroll, insert or remove, and PlaceOf tells where a row ended up. The view reaches from 200 down
 * to -200, so with rows of 100 the expected places can be worked out by hand. The handler that
 * Open attaches notes which items were filled.
 */
namespace Engine.Tests;

/// <summary>Lists of numbered rows in a view 400 high.</summary>
public sealed class LongListTests : InterfaceTest
{
    private readonly List<int> filled = [];

    [Fact]
    public void OnlyTheRowsInViewAreMadeAndTheyAreUsedAgain()
    {
        var list = Open("before=\"30\" after=\"50\"");
        list.Count = 10_000;
        Run(0.1f);
        // With 30 free before it, row 0 begins at 170. Four rows reach down to -230, past the
        // view's end at -200, so a fifth isn't needed.
        Assert.Equal([0, 1, 2, 3], filled);
        Assert.Equal(170 - 50, PlaceOf(list, 0));

        filled.Clear();
        list.ScrollTo(5000);
        // Row 5000 goes where row 0 was. The 30 above it now show the end of row 4999, so five
        // rows are in view.
        Assert.Equal([4999, 5000, 5001, 5002, 5003], filled);
        Assert.Equal(170 - 50, PlaceOf(list, 5000));
        Assert.InRange(list.Row.Parent!.Children.Count, 5, 7);

        list.ScrollTo(9999, seconds: 0.3f);
        Run(0.5f);
        Assert.True(list.IsAtEnd);
        Assert.Equal(-150 + 50, PlaceOf(list, 9999));

        list.Count = 2;
        Run(0.1f);
        Assert.Equal(2, list.Row.Parent!.Children.Count(row => row.IsActive));
        Assert.Null(list.RowOf(2));
    }

    [Fact]
    public void WhatIsSeenStaysWhereItIsWhenItemsComeAndGoElsewhere()
    {
        var list = Open();
        list.Count = 100;
        list.ScrollTo(50);
        Drag(30);
        // A finger may rest on its row.
        var (place, row) = (PlaceOf(list, 51), list.RowOf(51));
        // Seven items ahead turn 51 into 58, and taking four away makes it 54. Neither may move it
        // on the screen, and in the end it must still be the same row object, as a finger may hold
        // it.
        list.Insert(0, 7);
        Assert.Equal(place, PlaceOf(list, 58));
        list.Insert(107, 20);
        Assert.Equal(place, PlaceOf(list, 58));
        list.Remove(3, 4);
        Assert.Equal((place, row), (PlaceOf(list, 54), list.RowOf(54)));
        Lift(0, 30);

        list.ScrollTo(0);
        list.Insert(0, 5);
        // Even at the very top the old first row, now number 5, keeps its place, and the new ones
        // wait above.
        Assert.Equal(150, PlaceOf(list, 5));
    }

    [Fact]
    public void AChatBeginsAtItsEndAndFollowsWhatIsSaid()
    {
        var list = Open("fromEnd=\"true\" uneven=\"true\" after=\"20\"");
        // Each third line is as long as two.
        list.Fill += static (row, index) => row.GetInChildren<Text>()!.FontSize = index % 3 == 0 ? 100 : 50;
        list.Count = 2;
        Run(0.1f);
        // The font sizes give rows of 120 and 60. With 20 left free below, row 1 has its middle at
        // -180 + 30 and row 0 at -120 + 60.
        Assert.Equal([-60, -150], [PlaceOf(list, 0), PlaceOf(list, 1)]);

        list.Insert(2, 98);
        Run(0.5f);
        // 99 can be divided by 3, so the last row is a tall one, and 98 above it is a low one.
        Assert.Equal([-180 + 60, -180 + 120 + 30], [PlaceOf(list, 99), PlaceOf(list, 98)]);
        list.Count++;
        Run(0.5f);
        Assert.Equal(-180 + 30, PlaceOf(list, 100));

        // Another window size
        list.Object.Rect!.SizeDelta = new Vector2(300, 800);
        Run(0.1f);
        Assert.Equal(-380 + 30, PlaceOf(list, 100));

        // Whoever reads what was said before isn't torn away.
        list.ScrollTo(40);
        var place = PlaceOf(list, 41);
        list.Count++;
        Run(0.5f);
        Assert.Equal(place, PlaceOf(list, 41));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(50)]
    public void AtTheEndOfAChatAllMovesUpForWhatIsSaidAndDownOverAGap(int count)
    {
        var list = Open("fromEnd=\"true\"");
        list.Count = count;
        Run(0.1f);
        var last = count - 1;
        Assert.Equal(-150, PlaceOf(list, last));
        list.Count++;
        Run(0.05f);
        // The old last row is on its way from -150 to -50, and the new one follows exactly 100
        // below.
        Assert.InRange(PlaceOf(list, last), -130, -60);
        Assert.Equal(100, PlaceOf(list, last) - PlaceOf(list, count));
        Assert.True(list.IsAtEnd);
        Run(0.3f);
        Assert.Equal([-50, -150], [PlaceOf(list, last), PlaceOf(list, count)]);

        list.Remove(last);
        Run(0.05f);
        // After the removal the last row stays at the bottom, while those above slide down from 50
        // to -50 to close the gap.
        Assert.InRange(PlaceOf(list, last - 1), -40, 40);
        Assert.Equal(-150, PlaceOf(list, last));
        Run(0.3f);
        Assert.Equal([-50, -150], [PlaceOf(list, last - 1), PlaceOf(list, last)]);
    }

    [Fact]
    public void ScrollingLeavesNoGarbage()
    {
        var list = Open();
        list.Count = 10_000;
        list.ScrollTo(5000);
        for (var step = 0; step < 20; step++) Scroll();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var step = 0; step < 200; step++) Scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Scroll()
        {
            // Moves the content directly, by 35 a step, so a new row comes into view about every
            // third step and has to be filled from a used one.
            list.Row.Parent!.LocalPosition += new Vector2(0, 35);
            Loop.Step();
        }
    }

    private LongList Open(string settings = "")
    {
        var isUneven = settings.Contains("uneven") ? "true" : "false";
        File.WriteAllText(Path.Combine(TemplateFolder, "List.xml"), $"""
            <list size="300 400" row="line" {settings}>
              <panel anchor="top-wide" pivot="0.5 1"><column name="line" size="300 100" fitHeight="{isUneven}" childHeight="Preferred"><text name="label" value="x"/></column></panel>
            </list>
            """);
        Templates.Open(TemplateFolder);
        var list = Templates.Create("List", Top)!.Get<LongList>()!;
        list.Fill += (_, index) => filled.Add(index);
        // Room in advance, so that noting the rows doesn't allocate while a test measures the
        // list.
        filled.Capacity = 5000;
        return list;
    }

    private void Drag(float way)
    {
        Press(0, 0);
        Move(0, way);
    }

    /// <summary>Height of a row's middle above that of the view.</summary>
    private float PlaceOf(LongList list, int index)
    {
        // Only rows in view have an object, so a test must scroll to an item before it asks for
        // its place.
        var row = list.RowOf(index)!;
        return MathF.Round(list.Object.ToLocal(row.ToWorld((row.Rect!.Min + row.Rect.Max) / 2)).Y);
    }
}
