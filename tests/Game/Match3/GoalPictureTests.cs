using ContentBuilder;

namespace Game.Tests;

/// <summary>Players look for what the picture of a goal shows. The recipes of the pictures tell what is drawn in them, and so whether the board shows it too.</summary>
public sealed class GoalPictureTests : BoardTest
{
    /// <summary>Flasks have shown all their colours by then.</summary>
    private const int Moves = 5;

    /// <summary>More than any piece takes that brings something.</summary>
    private const int Blasts = 12;

    /// <summary>Wherever, however large and in whatever light something is drawn, it is the same thing.</summary>
    private static readonly string[] Placing = ["at", "turn", "scale", "flip", "skew", "opacity", "blur", "blend", "shadow", "inner", "outline"];

    private static readonly string Root = FindRoot();
    private readonly RecipeBook art = new(Path.Combine(Root, "content", "art"), new Pictures(Path.Combine(Root, "node_modules")));
    private readonly Dictionary<string, string[]> drawn = [];

    [Fact]
    public void WhatALevelAsksForLiesOnItsBoardOrComesOntoIt()
    {
        HashSet<string> known = [];
        List<string> wrong = [];
        for (var number = 1; number <= Progress.MaxLevel; number++)
        {
            var level = LevelDataManage.Instance;
            Assert.True(level.LoadLevelData(number));
            if (level.CheckIsPVE()) continue;
            // The same picture for the same pieces needs one look.
            var goals = level.GameGoal.Where(static goal => IsPiece(goal.Key)).Select(static goal => DataManage.GetGoalNameByKey(goal.Key))
                .Select(goal => $"{GoalPicture.Of(goal)?.Name} {string.Join(' ', level.Pieces.Where(key => DataManage.GetGoalNameByKey(key) == goal).Order())}");
            if (goals.Count(known.Add) > 0) wrong.AddRange(FindStrangers(number));
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>Grass, water and clouds are laid out of quarters, and known by a sign.</summary>
    private static bool IsPiece(string key) => ItemsRow.Find(key) is not null;

    /// <summary>Plays a level until all has been seen that its goals show, and tells what never was.</summary>
    private IEnumerable<string> FindStrangers(int level)
    {
        GameTutorialManage.LearntLevel.Value = Progress.SelectLevel.Value = level;
        LevelDataManage.GameAllItemData.Value = "";
        Start(ApplicationManager.GameScene);
        Robot.AwaitBoard();
        GameUI.Instance.AddMove(Moves + Blasts);
        var goals = GameGoalManager.Instance.GetGoalObjs(isContentIceCake: false).Where(static goal => IsPiece(goal.GoalStr))
            .Select(goal => (goal.GoalType, Unseen: Drawn(goal.GoalImg.Sprite?.Name ?? "nothing").ToHashSet())).ToArray();
        for (var turn = 0; turn < Moves + Blasts && GameStateManager.Instance.GameState == GameState.Playing; turn++)
        {
            for (var looks = 0; looks < 12; looks++)
            {
                Robot.Run(0.1f);
                var seen = PicturesOf(GameManager.Instance.ItemsParent).Distinct().SelectMany(Drawn).ToArray();
                foreach (var (_, unseen) in goals) unseen.ExceptWith(seen);
            }
            if (goals.All(static goal => goal.Unseen.Count == 0)) break;
            if (turn < Moves) EndMove();
            else Blast();
        }
        return goals.Where(static goal => goal.Unseen.Count > 0).Select(goal => $"level {level}, {goal.GoalType}: {string.Join(", ", goal.Unseen.Take(3))}");
    }

    private static void EndMove()
    {
        foreach (var item in GameManager.Instance.ItemObjs) item?.Item.NextMove();
    }

    private static void Blast()
    {
        var index = DataManage.Instance.GetExplodeIndex();
        foreach (var cell in GameManager.Instance.CellObjs.OfType<CellObj>()) cell.TryExplode(ExplodeType.TNT, index);
    }

    private string[] Drawn(string sprite)
    {
        if (!drawn.TryGetValue(sprite, out var shapes)) drawn[sprite] = shapes = art.Find(sprite) is { } recipe ? [.. Shapes(recipe).Distinct()] : [sprite];
        return shapes;
    }

    private static IEnumerable<string> Shapes(Recipe recipe) => recipe.Children.SelectMany(static shape => shape.Kind switch
    {
        "use" => Shapes(shape.Used()),
        "group" or "repeat" or "scatter" or "along" or "clip" => Shapes(shape),
        "picture" => [shape.Required("code")],
        _ => [$"{shape.Kind} {string.Join(' ', shape.OtherAttributes(Placing).Select(static setting => $"{setting.Key}={setting.Value}"))}"]
    });

    private static string FindRoot()
    {
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Velbrook.slnx"))) root = Path.GetDirectoryName(root)!;
        return root;
    }
}
