/*
 * Checks animations written in templates, both on an Animator with triggers and on a Skeleton with
 * shared moves and skins. Tests write templates to the content folder, create objects from them,
 * run the clock for a known time and compare the pose of a part with the value worked out from its
 * keys. Key values for place and turn are added to the part's own rest pose, so expected values
 * combine both.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class ChestForTest : Component
{
    public int Rewards;
    /// <summary>
    /// The call in the open animation finds this by name on a component above the animator.
    /// </summary>
    public void ShowReward() => Rewards++;
}

public sealed class AnimationTests : DrawingTest
{
    /// <summary>
    /// Lid rests at 1, 0. Idle turns it by 90 in one second, open lifts it by 2 in half a second,
    /// and hit works on scale, alpha and visibility, so each test can tell which animation is at
    /// work.
    /// </summary>
    private const string Piece = """
        <object class="ChestForTest">
          <animator name="Body" default="idle">
            <sprite name="Lid" sprite="square" at="1 0" order="5"/>
            <animation name="idle" loop="true" length="1"><part name="Lid"><key turn="0"/><key time="1" turn="90" ease="Linear"/></part></animation>
            <animation name="open" trigger="Open" length="0.5" hold="true">
              <part name="Lid"><key move="0 0" sprite="square" order="5"/><key time="0.5" move="0 2" sprite="other" order="9" ease="Linear"/></part>
              <call time="0.25" method="ShowReward"/>
            </animation>
            <animation name="hit" length="0.2"><part name="Lid"><key scale="2" alpha="0.5" shown="false"/><key time="0.1" shown="true"/></part></animation>
          </animator>
        </object>
        """;

    [Fact]
    public void ATriggerPlaysOnceCallsItsMethodAndHolds()
    {
        var (animator, lid) = Make();
        Run(0.5f);
        Assert.Equal(45, lid.Turn, 0.1f);
        Assert.True(animator.Trigger("Open"));
        Assert.False(animator.Trigger("Close"));
        // Open has no key for the turn, so the 45 reached by idle falls back to rest as soon as
        // the trigger fires.
        Assert.Equal((0, "open"), (lid.Turn, animator.Current));
        Run(0.25f);
        // Halfway through the lift of 2 the lid is 1 above its rest. The call at 0.25 is due in
        // the same step.
        Assert.Equal(new Vector2(1, 1), lid.LocalPosition, Near);
        Assert.Equal(1, animator.Object.GetInParents<ChestForTest>()!.Rewards);
        Run(1);
        var picture = lid.Get<SpriteRenderer>()!;
        Assert.Equal((new Vector2(1, 2), "other", 9), (lid.LocalPosition, picture.Sprite!.Name, picture.Order));
        // Holding the last pose must not repeat the call, although the animation stays current for
        // another second.
        Assert.Equal(1, animator.Object.GetInParents<ChestForTest>()!.Rewards);
    }

    [Fact]
    public void WhatIsOverGivesWayToTheDefaultAndPartsGoBackToRest()
    {
        var (animator, lid) = Make();
        animator.Play("hit");
        Assert.Equal((new Vector2(2), false), (lid.LocalScale, lid.ActiveSelf));
        Run(0.1f);
        Assert.True(lid.ActiveSelf);
        Run(0.1f);
        Assert.Equal("idle", animator.Current);
        // Idle has no keys for scale or alpha, so both must be put back when hit ends, not just
        // left where they were.
        Assert.Equal((Vector2.One, 1f), (lid.LocalScale, lid.Get<SpriteRenderer>()!.Alpha));
    }

    [Fact]
    public void HidingBeginsAnewSpeedZeroStandsStillAndManyCanBeOutOfStep()
    {
        var (animator, lid) = Make();
        animator.Play("open");
        Run(0.1f);
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        Assert.Equal(("idle", new Vector2(1, 0)), (animator.Current, lid.LocalPosition));
        animator.Speed = 0;
        Run(0.5f);
        Assert.Equal(0, lid.Turn);
        animator.JumpToRandomTime();
        // The jump poses the part at once, without a step and even at speed 0. Idle turns 90 in
        // its one second, so any moment in it gives a turn up to 90.
        Assert.InRange(lid.Turn, 0.01f, 90);
        Assert.Equal(["idle", "open", "hit"], animator.Names);
        Assert.Equal(0.5f, animator.LengthOf("open"));
    }

    [Fact]
    public void CharactersShareMovesChangeSkinsAndNeverSnap()
    {
        Write("People.animations", """
            <animations>
              <animation name="walk" length="0.4"><part name="Arm"><key turn="40"/></part></animation>
              <animation name="rest" length="1"><part name="Arm"><key turn="0"/></part></animation>
            </animations>
            """);
        Write("Role", """
            <skeleton animations="People" colour="ffffff80">
              <sprite name="Arm" sprite="square" turn="5"/>
              <skin name="vip"><part name="Arm" sprite="other"/></skin>
            </skeleton>
            """);
        // The shared animations lie in the same folder but are no template, so they may not be
        // listed.
        Assert.Equal(["Role"], Templates.AllPaths());
        var role = Templates.Create("Role")!.Get<Skeleton>()!;
        var arm = role.Object.Find("Arm")!;
        List<string> done = [];
        role.Completed += done.Add;

        role.Play("walk", loop: true);
        // The key of 40 is added to the arm's own turn of 5.
        Assert.Equal(45, arm.Turn);
        Run(1);
        // With a length of 0.4, one second finishes two passes, at 0.4 and 0.8.
        Assert.Equal(["walk", "walk"], done);
        role.Play("rest", loop: false);
        Assert.Equal(45, arm.Turn);
        Loop.Step();
        // Rest would put the arm at 5, yet the first step must stay near 45, because the new
        // animation blends in from the pose it finds.
        Assert.InRange(arm.Turn, 30, 44);
        Run(2);
        Assert.Equal(5, arm.Turn);
        Assert.Equal(["walk", "walk", "rest"], done);

        var picture = arm.Get<SpriteRenderer>()!;
        Assert.Equal(0.5f, picture.Alpha, 0.01f);
        role.Colour = SKColors.Red;
        role.Skin = "vip";
        Assert.Equal((SKColors.Red, "other"), (picture.Colour, picture.Sprite!.Name));
        role.Colour = SKColors.White;
        // The template declares no skin of this name; choosing it brings back the sprite the part
        // was written with.
        role.Skin = "normal";
        Assert.Equal((SKColors.White, "square"), (picture.Colour, picture.Sprite!.Name));
    }

    [Theory]
    [InlineData("<animation name='a'>\n<part name='Leg'><key turn='1'/></part></animation>", 3, "no part \"Leg\"")]
    [InlineData("<animation name='a'>\n<part name='Arm'><key trun='1'/></part></animation>", 3, "no setting \"trun\"")]
    [InlineData("<animation name='a'>\n<part name='Arm'><key alpha='1'/></part></animation>", 3, "has no Alpha")]
    [InlineData("<animation name='a'>\n<call method='Dance'/></animation>", 3, "no component above has a handler \"Dance\"")]
    [InlineData("<animation name='a' next='b'/>", 2, "no animation \"b\"")]
    public void AMistakeIsToldWhenTheTemplateIsMade(string xml, int line, string text)
    {
        Write("Bad", $"<animator>\n{xml}<object name='Arm'/></animator>");
        var mistake = Assert.Throws<ContentException>(() => Templates.Create("Bad"));
        Assert.StartsWith($"Bad.xml:{line}: ", mistake.Message);
        Assert.Contains(text, mistake.Message);
    }

    /// <summary>
    /// Compares places with a small tolerance, since running in steps adds up rounding errors.
    /// </summary>
    private static readonly IEqualityComparer<Vector2> Near =
        EqualityComparer<Vector2>.Create(static (a, b) => Vector2.Distance(a, b) < 0.001f);

    /// <summary>
    /// Registers the classes of this assembly first, as the template names ChestForTest, and
    /// returns the animator and the part it moves.
    /// </summary>
    private (Animator, SceneObject Lid) Make()
    {
        Templates.AddClasses(GetType().Assembly);
        Write("Piece", Piece);
        var body = Templates.Create("Piece")!.Find("Body")!;
        return (body.Get<Animator>()!, body.Find("Lid")!);
    }
}
