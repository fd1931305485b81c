/*
 * Checks how pieces are drawn, created and cleared as a group. The tests for drawing change the
 * colours or weights of the level and look at what the generator returns. Those for creation go
 * through the factories by name and through the rows of the item table. The group test sets levels
 * by hand and asks for the group's explosion after each step.
 */
namespace Game.Tests;

public class ItemManagerTests : BoardTest
{
    [Fact]
    public void RandomPiecesNeverLieInAReadyMatch()
    {
        // With just three colours on 81 cells, careless drawing would soon make a match. The fixed
        // seeds make a failure repeatable.
        for (var seed = 1; seed <= 8; seed++)
        {
            Lay(new LevelText(string.Join('\n', Enumerable.Repeat(new string('.', 9), 9))) { Colours = "ABC" }, seed);
            Assert.Empty(MatchManager.Instance.CheckCurrMatch());
        }
    }

    [Fact]
    public void ColoursComeByTheirWeights()
    {
        Lay("A B\nB A");
        var colours = LevelDataManage.Instance.GemSpawnChance;
        colours.Clear();
        // A weight of 0 must rule a colour out altogether, so a hundred draws give A and nothing
        // else.
        colours.AddRange([new LevelObject("A", 100), new LevelObject("B", 0)]);
        Assert.Equal(["A"], Draw());
        colours.RemoveAt(1);
        // A is now the sole colour in the list. The call that names A as well must still return
        // it.
        Assert.Equal("A", ItemManager.Instance.GetRandomItem(0, 0, "A", false));

        static IEnumerable<string> Draw() => Enumerable.Range(0, 100).Select(static _ => ItemManager.Instance.GetRandomItem(0, 0, "", false)).Distinct().Order();
    }

    [Fact]
    public void TheFirstToTakeANameMakesThePiecesOfThatName()
    {
        var kinds = ItemMgr.Instance;
        // BoxItem already has a factory, so this registration must be ignored, while the unknown
        // name MyItem is accepted.
        kinds.RegisterItemFactory(nameof(BoxItem), static () => new PigItem());
        kinds.RegisterItemFactory("MyItem", static () => new PigItem());
        Assert.IsType<BoxItem>(kinds.CreateItem(nameof(BoxItem)));
        Assert.IsType<PigItem>(kinds.CreateItem("MyItem"));
        // The result is null only if there is neither a factory nor a created item for the name.
        Assert.Null(kinds.GetItemFactory("NoItem") ?? (object?)kinds.CreateItem("NoItem"));
    }

    [Fact]
    public void EveryKindOfTheTableCanStandOnABoard()
    {
        Lay("A B\nB A");
        // Rows with an empty kind have nothing to create and are passed over.
        foreach (var (key, kind, _, _, _, _, _) in ItemsRow.Rows)
            if (kind != "") Assert.Equal(key, ItemManager.Instance.InstantiateItem(0, 0, key).GetKey());
    }

    [Fact]
    public void AGroupLeavesTogetherAsSoonAsNobodyHasALayerLeft()
    {
        Lay(new LevelText("A B A\nx x B") { Signs = new() { ['x'] = "Barrel" } });
        ItemObj[] group = [Item(0, 0), Item(0, 1)];
        foreach (var item in group) item.Item.GroupID = 5;
        // The first piece has no layer left but the second still has, so the first check must
        // leave both Normal. After the second is at 0 too, the same call explodes both.
        group[0].SetLevel(0);
        ItemManager.CheckGroupExplodeAll(5, ExplodeType.Bulb);
        Assert.Equal(ItemState.Normal, group[0].ItemState);
        group[1].SetLevel(0);
        ItemManager.CheckGroupExplodeAll(5, ExplodeType.Bulb);
        Assert.All(group, static item => Assert.Equal(ItemState.Explode, item.ItemState));
        Rest();
        Assert.Empty(ItemManager.GetListByGroup(5));
    }
}
