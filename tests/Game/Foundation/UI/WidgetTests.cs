namespace Game.Tests;

public sealed class WidgetTests : WindowTest
{
    [Theory]
    [InlineData(false, 3, 8, 150, "3/8")]
    [InlineData(false, 9, 8, 400, "8/8")]
    [InlineData(true, 1, 8, 50, "12%")]
    [InlineData(true, 5, 0, 0, "0%")]
    public void ABarShowsItsValue(bool asPercentage, float value, float maximum, float width, string text)
    {
        var bar = Make("<image class=\"ProgressBar\"><image name=\"bar\" size=\"400 30\"/><text name=\"perTxtTMP\"/></image>").Get<ProgressBar>()!;
        var reached = 0;
        bar.InitData(asPercentage, () => reached++);
        bar.SetMaxValue(maximum, isReset: true);
        bar.SetValue(value, isAni: true);
        Robot.Run(0.6f);
        Assert.Equal(1, reached);
        Assert.Equal(width, bar.Bar.Size.X);
        Assert.Equal(text, bar.PerTxtTMP!.Value);
    }

    [Fact]
    public void AMapIsSeenAsAWholeOrFromNearBy()
    {
        const string Map = "<scroll class=\"ContentZoomController\" size=\"1000 1000\" wheelStep=\"0\" horizontal=\"true\"><panel size=\"1250 2000\"/></scroll>";
        var view = Make(Map);
        var content = view.Children[0];
        Turn(1);
        Assert.Equal(2, content.LocalScale.X);
        view.Get<ScrollView>()!.Place = Vector2.Zero;
        Turn(-1);
        Assert.Equal(0.8f, content.LocalScale.X);
        Assert.Equal(new Vector2(0, 300), content.Rect!.AnchoredPosition);

        // The next visit begins as the last one ended.
        var next = Make(Map);
        Robot.Run(0.1f);
        Assert.Equal(0.8f, next.Children[0].LocalScale.X);

        void Turn(float notches)
        {
            Stage.Handle(new InputEvent(InputKind.Wheel) { Position = Robot.PlaceOf(view), Wheel = notches });
            Robot.Run(0.5f);
        }
    }

    [Fact]
    public void ABubblePointsAtWhatWasTappedUntilTheNextPress()
    {
        Write("UI/Balloon.frame", File.ReadAllText(Path.Combine(Resources.Folder, "templates/UI/Balloon.frame.xml")));
        var view = Make("<panel anchor=\"fill\"><touch name=\"high\" at=\"500 850\"/><touch name=\"low\" at=\"0 -850\"/><frame path=\"UI/Balloon\" size=\"400 200\"/></panel>");
        var balloon = view.GetInChildren<Balloon>()!;
        foreach (var name in (string[])["high", "low"]) view.Find(name)!.Add<ButtonAnimation>().Click += () => balloon.PointAt(view.Find(name)!);
        Tap("high");
        Assert.Equal(new Vector2(320, 666), Middle());
        Tap("low");
        Assert.Equal(new Vector2(0, -666), Middle());
        Tap("low");
        Assert.False(balloon.IsShown);
        Tap("low");
        Assert.True(balloon.IsShown);
        Robot.Tap(new Vector2(100, 900));
        Assert.False(balloon.IsShown);

        void Tap(string name)
        {
            Robot.Tap(name);
            Robot.Run(0.4f);
        }

        Vector2 Middle()
        {
            var rect = balloon.Body;
            var middle = balloon.Object.ToLocal(rect.Object.ToWorld((rect.Min + rect.Max) / 2));
            return new Vector2(MathF.Round(middle.X), MathF.Round(middle.Y));
        }
    }

    [Fact]
    public void AListFillsItsRowsByTheItemsInView()
    {
        var view = Make("<list class=\"DynamicScrollView\" size=\"500 500\" row=\"line\"><panel anchor=\"top-wide\" pivot=\"0.5 1\"><panel name=\"line\" class=\"NumberedRow\" size=\"500 100\"/></panel></list>");
        var list = view.Get<DynamicScrollView>()!;
        list.InitMap(100, 0);
        Assert.Equal([0, 1, 2, 3, 4], Shown());
        Assert.True(list.GetIsTop());
        Assert.False(list.GetIsBottom());

        list.ScrollByItemIndex(50, isAni: true);
        Robot.Run(0.6f);
        Assert.Equal([50, 51, 52, 53, 54], Shown());
        list.InitMap(30, 99);
        Assert.Equal([25, 26, 27, 28, 29], Shown());
        Assert.True(list.GetIsBottom());
        list.InitMap(2, 0);
        Assert.Equal([0, 1], Shown());

        int[] Shown()
        {
            List<NumberedRow> rows = [];
            view.CollectInChildren(rows);
            return [.. rows.Select(row => row.Number).Order()];
        }
    }

    private SceneObject Make(string element)
    {
        Write("Widget", $"<panel anchor=\"fill\">{element}</panel>");
        Templates.Open(DataFolder);
        UIManager.Init();
        return Templates.Create("Widget", Robot.Find("normalLayerParent"))!.Children[0];
    }
}

public sealed class NumberedRow : Component, IDynamicScrollViewItem
{
    public int Number { get; private set; }

    public void OnUpdateItem(int index, bool isInitScrollView) => Number = index;
}
