/*
 * Plays the real level scene through simulated swipes and reads the result from the objects on
 * screen. The constructor opens the scene and lets four seconds pass, so each test begins with a
 * settled board and 22 moves. Swipe and Number find pieces and counters by object name, which ties
 * these tests to the names in the scene.
 */
using SkiaSharp;

namespace Game.Tests;

public class LevelSceneTests : GameTest
{
    public LevelSceneTests()
    {
        Scenes.Open("Game");
        Robot.Run(4);
    }

    private int Moves => Number("moveText");

    [Fact]
    public void Three_alike_cost_a_move_and_fly_to_their_goal()
    {
        var wanted = Number("goalText", of: "goalParent");
        Swipe("ItemObj-4_4", "ItemObj-3_4");
        Robot.Run(6);
        // The level starts with 22 moves, and the swap costs one.
        Assert.Equal(21, Moves);
        // Pieces that fall afterwards may match too, so the goal can drop by more than the three
        // of the swap.
        Assert.True(Number("goalText", of: "goalParent") <= wanted - 3);
    }

    [Fact]
    public void A_swap_that_matches_nothing_goes_back_and_costs_nothing()
    {
        var (one, other) = (Robot.Find("ItemObj-8_0")!, Robot.Find("ItemObj-8_1")!);
        var (onePlace, otherPlace) = (one.Position, other.Position);
        Swipe("ItemObj-8_0", "ItemObj-8_1");
        // Read straight after the swipe, while the piece is away from its place; without this
        // check a swipe that did nothing would pass as well.
        Assert.NotEqual(onePlace, one.Position);
        Robot.Run(1);
        Assert.Equal((onePlace, otherPlace, 22), (one.Position, other.Position, Moves));
    }

    [Fact]
    public void Wild_swiping_leaves_every_square_with_a_piece_at_rest()
    {
        // The fixed seed repeats the same 150 swipes and pauses in each run. Pauses stay below 0.6
        // seconds, so swipes can also land while pieces are still moving.
        var dice = new Random(5);
        for (var i = 0; i < 150; i++)
        {
            var at = new Vector2(dice.Next(40, 1040), dice.Next(560, 1590));
            Robot.Swipe(at, at + new Vector2(dice.Next(-150, 150), dice.Next(-150, 150)));
            Robot.Run(dice.NextSingle() * 0.6f);
        }
        Robot.Run(10);
        var board = Robot.Find("ItemParent")!;
        // Positions divided by the 1.14 spacing become whole squares, columns -4 to 4 and rows 1
        // to 9. Two pieces on one square collapse in the set, so 81 distinct places mean that all
        // 9 x 9 squares are filled.
        var places = board.Children.Select(piece => (MathF.Round(piece.LocalPosition.X / 1.14f, 3), MathF.Round(piece.LocalPosition.Y / 1.14f, 3))).ToHashSet();
        Assert.Equal(81, places.Count);
        Assert.All(places, place => Assert.True(place.Item1 is >= -4 and <= 4 && place.Item2 is >= 1 and <= 9 && place.Item1 % 1 == 0 && place.Item2 % 1 == 0));
        Assert.All(board.Children, piece => Assert.Equal((Vector2.Zero, Vector2.One), (piece.FindDeep("aniParent")!.LocalPosition, piece.FindDeep("aniParent")!.LocalScale)));
    }

    [Fact]
    public void A_quiet_screen_allocates_nothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(270, 480));
        // These 900 frames let start-up work and first-use allocations finish before the
        // measurement begins.
        for (var i = 0; i < 900; i++) Frame();
        // The counter covers this thread alone, so stepping and drawing must both happen here to
        // be measured.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frame()
        {
            Stage.Step();
            Stage.Draw(surface.Canvas, 270, 480);
        }
    }

    private void Swipe(string from, string to) => Robot.Swipe(Robot.PlaceOf(Robot.Find(from)!), Robot.PlaceOf(Robot.Find(to)!));

    private int Number(string name, string? of = null) =>
        (of is null ? Robot.Find(name)! : Robot.Find(of)!.FindDeep(name)!).Get<PoppingNumber>()!.Number;
}
