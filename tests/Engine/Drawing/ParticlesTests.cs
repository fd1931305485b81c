/*
 * Checks particles by their count and by pixels of the drawn picture. Tests get a system on its
 * own object from Make, change its settings, let time pass with Run and then look. They cover when
 * particles are born and end, what they follow, how they look over their life, and that runs
 * repeat and don't allocate. Settings made after Make count from the next step on.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class ParticlesTests : DrawingTest
{
    [Fact]
    public void ABurstFliesEndsAndComesAgainWhenShownAgain()
    {
        var particles = Make();
        particles.AddBurst(0.5f, 7, 7);
        particles.Life = new Vector2(1, 1);
        // The burst is due at 0.5 s. At 0.4 s nothing is there, yet the system isn't quiet because
        // the burst is still to come. At 0.6 s all 7 live, and at 1.6 s their life of 1 s is over.
        Run(0.4f);
        Assert.Equal(0, particles.Count);
        Assert.False(particles.IsQuiet);
        Run(0.2f);
        Assert.Equal(7, particles.Count);
        Run(1);
        Assert.True(particles.IsQuiet);

        particles.Object.SetActive(false);
        particles.Object.SetActive(true);
        Run(0.6f);
        Assert.Equal(7, particles.Count);
    }

    [Fact]
    public void RateLoopAndSwitchDecideHowManyAreThere()
    {
        var particles = Make();
        particles.Rate = 30;
        particles.Loops = true;
        particles.AddBurst(0, 2, 2);
        Run(3.5f);
        Assert.InRange(particles.Count, 30, 33);
        particles.MaxCount = 5;
        Run(0.1f);
        Assert.Equal(5, particles.Count);
        particles.Emitting = false;
        // Switching off only stops new births. The living ones end by age, so the wait has to
        // outlast their life.
        Run(1.1f);
        Assert.True(particles.IsQuiet);
    }

    [Fact]
    public void AFullStartShowsParticlesAtOnce()
    {
        // Set up before it is added, unlike in Make, because the particles must exist as soon as
        // Add returns. No step runs before they are counted.
        var particles = new Particles { Sprites = [Square], Rate = 60, Loops = true, Prewarm = true };
        new SceneObject("smoke").Add(particles);
        Assert.InRange(particles.Count, 50, 61);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ParticlesFollowTheirObjectOrStayBehind(bool follows)
    {
        var particles = Make();
        particles.Follows = follows;
        particles.AddBurst(0, 1, 1);
        Run(0.1f);
        particles.Object.Position = new Vector2(3, 0);
        Run(0.1f);
        using var picture = Picture();
        // The particle was born at 0 before its object moved to 3, so exactly one of the two
        // places may show it.
        Assert.Equal(follows ? 0 : 255, At(picture, 0, 0).Alpha);
        Assert.Equal(follows ? 255 : 0, At(picture, 3, 0).Alpha);
    }

    [Fact]
    public void TheyStayWhereTheyAreOnGroundThatIsPulledAbout()
    {
        var (ground, particles) = (new SceneObject("ground"), Make());
        ground.Add<EffectGround>();
        particles.Object.SetParent(ground);
        particles.Object.Position = new Vector2(1, 0);
        particles.Restart();
        particles.AddBurst(0, 1, 1);
        Run(0.1f);
        (ground.Position, ground.LocalScale) = (new Vector2(1, 0), new Vector2(2));
        particles.Object.Position = Vector2.Zero;
        Run(0.1f);
        using var picture = Picture();
        // The particle was born at x = 1 on the ground. The ground then moves to 1 and doubles in
        // size, which carries that spot to 1 + 2 * 1 = 3. Moving the emitter back to 0 must not
        // bring the particle along.
        Assert.Equal((0, 255), (At(picture, 0, 0).Alpha, At(picture, 3, 0).Alpha));
    }

    [Fact]
    public void ColourAndOpacityChangeOverTheLife()
    {
        var particles = Make();
        particles.AddBurst(0, 1, 1);
        particles.AddColour(ColourCurve.Read("0:ff0000 1:0000ff"));
        particles.Fade = Curve.Read("0:1 0.5:1 1:0");
        Run(0.1f);
        using var early = Picture();
        Assert.True(At(early, 0, 0) is { Red: > 200, Blue: < 50, Alpha: 255 });
        Run(0.75f);
        using var late = Picture();
        Assert.True(At(late, 0, 0) is { Red: < 100, Blue: > 150, Alpha: > 10 and < 150 });
    }

    [Fact]
    public void EffectsRepeatExactlyAndLeaveTheGamesDiceAlone()
    {
        var first = Play();
        StartAfresh();
        Assert.Equal(first, Play());

        (string, int) Play()
        {
            Dice.Seed(5);
            var particles = Make();
            particles.Rate = 50;
            particles.Speed = new Vector2(1, 5);
            particles.Spread = 360;
            Run(0.5f);
            using var picture = Picture();
            // Pairs a hash of the pixels with the next number from Dice, so two plays are equal
            // only if both picture and dice agree.
            return (Convert.ToHexString(System.Security.Cryptography.SHA1.HashData(picture.GetPixelSpan())), Dice.Range(0, int.MaxValue));
        }
    }

    [Fact]
    public void RunningParticlesAllocateNothing()
    {
        var particles = Make();
        particles.Rate = 200;
        particles.Loops = true;
        particles.Speed = new Vector2(1, 3);
        particles.AddColour(ColourCurve.Read("0:ff0000 1:0000ff"));
        using var bitmap = new SKBitmap(AtlasFile.PageInfo(200, 200));
        using var canvas = new SKCanvas(bitmap);
        // Two seconds of warm-up let first-use work and growing buffers settle, so that the second
        // loop measures only the steady state.
        for (var i = 0; i < 120; i++) Once();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++) Once();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Once()
        {
            Loop.Step();
            Stage.Draw(canvas, 200, 200);
        }
    }

    [Theory]
    [InlineData("0:0 0.2:1 1:0", 0.2f, 1)]
    [InlineData("0:0 0.2:1 1:0", 1, 0)]
    [InlineData("0.5:2 1:4", 0.1f, 2)]
    [InlineData("0.7", 0.3f, 0.7f)]
    public void ACurvePassesThroughItsKeys(string text, float life, float value)
    {
        // Before the first key its value holds, so "0.5:2 1:4" gives 2 at 0.1. A lone number
        // without a time is the same everywhere.
        var curve = Curve.Read(text);
        Assert.Equal(value, curve.At(life), 0.03f);
        // Looks between the keys as well: the curve must not swing below 0 or above 4, the highest
        // key in these cases.
        for (var at = 0f; at <= 1; at += 0.01f) Assert.InRange(curve.At(at), 0, 4);
    }

    private static Particles Make()
    {
        var particles = new Particles { Sprites = [Square] };
        new SceneObject("particles").Add(particles);
        return particles;
    }
}
