/*
 * Runs the life of an emitter's particles: where they appear, how they fly and when they go.
 * Restart clears the state, and each late frame then makes one step: particles follow their
 * ground, age and move, and only then do new ones appear. The living ones fill the first count
 * entries of the array, in order of age. All emitters share one total that thins out bursts, so a
 * change of count has to reach Tally.
 */
using SkiaSharp;

namespace Engine;

public sealed partial class Particles
{
    private const float Degree = MathF.PI / 180;

    /// <summary>When there are more particles than this in all, bursts get smaller: in a crowd nobody counts them.</summary>
    private const int Crowd = 350;

    /// <summary>
    /// Sum of what each emitter last reported through Tally.
    /// </summary>
    private static int alive;

    // This emitter's part of all that are alive
    private int counted;

    static Particles() => Statics.OnReset(static () => alive = 0);

    private EffectDice dice;
    /// <summary>
    /// Seconds since the start: below 0 while the delay lasts, and set back by Duration at each
    /// loop.
    /// </summary>
    private float clock;
    /// <summary>
    /// The fraction of a particle still owed. At a rate of 10 and steps of 0.016 it grows by 0.16,
    /// so the seventh step makes one and keeps 0.12.
    /// </summary>
    private float pending;
    private Vector2 wasAt;
    /// <summary>
    /// Makes the next step take the object's present place as its old one, so that no trail leads
    /// from where it was before.
    /// </summary>
    private bool isFresh;

    /// <summary>What the particles lie on, and where it was when they were last seen.</summary>
    private SceneObject? ground;
    private Matrix3x2 groundWas;

    // The part of the directions that is the next particle's own: a burst is round rather than left to chance.
    private (float From, float Size) slot = (0, 1);

    // When the last particle appears by itself, in an emitter that doesn't loop.
    private float End
    {
        get
        {
            if (Rate > 0) return Duration;
            var end = 0f;
            foreach (var burst in bursts) end = MathF.Max(end, burst.At);
            return end;
        }
    }

    protected internal override void Shown() => Restart();

    protected internal override void Hidden()
    {
        // Tally takes this emitter's share off the total, or hidden particles would go on
        // shrinking the bursts of others.
        count = 0;
        Tally();
    }

    /// <summary>Forgets all particles and begins anew.</summary>
    public void Restart()
    {
        count = 0;
        clock = -Delay;
        pending = 0;
        isFresh = true;
        ground = Follows ? null : Object.GetInParents<EffectGround>()?.Object;
        common = Object.GetInParents<EffectColour>()?.Colour.WithAlpha(255) ?? SKColors.White;
        dice = EffectDice.Next();
        if (!Prewarm) return;
        // Runs for the longest life there can be, in double steps to halve the work.
        for (var time = 0f; time < Life.Y; time += Clock.Interval * 2) Step(Clock.Interval * 2);
        isFresh = true;
    }

    // After all moves of the step, so that particles appear where the object is seen.
    protected internal override void LateFrame()
    {
        if (!IsQuiet) Step(Clock.Delta);
        if (count != counted) Tally();
    }

    private void Step(float time)
    {
        // MaxCount may have changed since the last step; if it is smaller, the particles at the
        // end are lost.
        if (all.Length != MaxCount) Array.Resize(ref all, MaxCount);
        count = Math.Min(count, MaxCount);
        if (isFresh) wasAt = Object.Position;
        isFresh = false;
        if (ground is not null) MoveWithGround(ground.World);
        if (count > 0) Move(time);
        // Comes after the move, so new particles don't age or fly in the step that makes them.
        Emit(time);
        wasAt = Object.Position;
    }

    private void MoveWithGround(in Matrix3x2 world)
    {
        if (world == groundWas) return;
        if (count > 0 && Matrix3x2.Invert(groundWas, out var back))
        {
            // Undoes the ground's old matrix and applies the new one, which keeps each particle at
            // its spot on the ground.
            var way = back * world;
            var growth = ScaleOf(way);
            for (var i = 0; i < count; i++)
            {
                ref var particle = ref all[i];
                particle.Position = Vector2.Transform(particle.Position, way);
                particle.Velocity = Vector2.TransformNormal(particle.Velocity, way);
                particle.Scale *= growth;
            }
            // Otherwise pulling the ground would count as a move of the emitter and smear new
            // particles along the way.
            wasAt = Vector2.Transform(wasAt, way);
        }
        groundWas = world;
    }

    // The dead are closed over in order: nothing that overlaps changes places.
    private void Move(float time)
    {
        // Particles that follow live in the object's own space; the others are in the world, where
        // the pull has to grow with the object.
        var scale = Follows ? 1 : ScaleOf(Object.World);
        var pull = new Vector2(Wind, -Gravity) * (scale * time);
        // The exponent makes the slowing independent of step length: two steps of 0.01 keep as
        // much speed as one of 0.02.
        var keeps = Drag > 0 ? MathF.Exp(-Drag * time) : 1;
        var left = 0;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref all[i];
            particle.Age += time;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = (particle.Velocity + pull) * keeps;
            particle.Position += particle.Velocity * time;
            particle.Turn += particle.Spin * time;
            if (left != i) all[left] = particle;
            left++;
        }
        count = left;
    }

    private void Emit(float time)
    {
        var from = clock;
        clock += time;
        if (!Emitting || clock <= 0) return;
        // A loop that ends within the step is split in two. With a Duration of 1 and a step from
        // 0.95 to 1.05, this covers 0.95 to 1 and the last call 0 to 0.05.
        FireBursts(from, Loops ? MathF.Min(clock, Duration) : clock);
        if (Rate > 0 && (Loops || from < Duration))
        {
            pending += Rate * time;
            var due = (int)pending;
            pending -= due;
            // Spreads them over the step: three due appear at 1/3, 2/3 and its end.
            for (var i = 0; i < due; i++) Appear((i + 1f) / due);
        }
        if (!Loops || clock < Duration) return;
        clock -= Duration;
        FireBursts(0, clock);
    }

    private void FireBursts(float from, float to)
    {
        foreach (var burst in bursts)
        {
            // The start counts and the end doesn't, so a burst on the border of two steps fires
            // once.
            if (burst.At < from || burst.At >= to) continue;
            var size = burst.Least + dice.Below(burst.Most - burst.Least + 1);
            // With 700 alive, a burst of 20 becomes 10.
            if (alive > Crowd) size = Math.Max(1, size * Crowd / alive);
            for (var i = 0; i < size; i++)
            {
                // Four particles get a quarter of the directions each, starting at 0, 0.25, 0.5
                // and 0.75.
                slot = (i / (float)size, 1f / size);
                Appear(1);
            }
            slot = (0, 1);
        }
        Tally();
    }

    private void Tally()
    {
        // Adds only the difference since the last report, so calling it again changes nothing.
        alive += count - counted;
        counted = count;
    }

    /// <summary>A new particle; the part says how far along the object's way of this step.</summary>
    private void Appear(float part)
    {
        // When the array is full, new particles are simply left out.
        if (count == all.Length) return;
        var place = Place();
        var angle = (Direction + (RollInSlot() - 0.5f) * Spread) * Degree;
        // Flies away from the middle; a particle right at the middle has no such direction and
        // keeps the angle from above.
        if (Outward && place != Vector2.Zero) angle = MathF.Atan2(place.Y, place.X) + (dice.Roll() - 0.5f) * Spread * Degree;
        var (sin, cos) = MathF.SinCos(angle);
        ref var particle = ref all[count++];
        particle = new Particle
        {
            Position = place,
            Velocity = new Vector2(cos, sin) * dice.In(Speed),
            Life = MathF.Max(dice.In(Life), 0.001f),
            Scale = dice.In(Scales),
            Turn = dice.In(Turns) * Degree,
            Spin = dice.In(Spin) * Degree,
            Tumble = dice.In(Tumble),
            Phase = dice.Roll(),
            Sprite = (byte)dice.Below(Sprites.Length),
            Colour = (byte)dice.Below(colours.Count),
        };
        if (Follows) return;
        var world = Object.World;
        // Shifts it back along the object's way: at part 0.5 it lies halfway between the old place
        // and the present one, at 1 there is no shift.
        particle.Position = Vector2.Transform(place, world) + (wasAt - world.Translation) * (1 - part);
        particle.Velocity = Vector2.TransformNormal(particle.Velocity, world);
        particle.Scale *= ScaleOf(world);
        particle.Turn += MathF.Atan2(world.M12, world.M11);
    }

    private Vector2 Place()
    {
        var half = Area / 2;
        switch (Shape)
        {
            case ParticleShape.Circle:
                // The root keeps them as dense at the rim as in the middle.
                return Around() * half * MathF.Sqrt(dice.Roll());
            case ParticleShape.Ring:
                return Around() * half;
            case ParticleShape.Box:
                return new Vector2(dice.Roll() * 2 - 1, dice.Roll() * 2 - 1) * half;
            case ParticleShape.Edge:
                // A point on the unrolled outline, so long sides get more. For an area of 4 by 2
                // it runs to 12: below 4 is y = 1, below 8 y = -1, below 10 x = 1, the rest x =
                // -1.
                var along = dice.Roll() * (Area.X + Area.Y) * 2;
                if (along < Area.X * 2) return new Vector2(along % Area.X - half.X, along < Area.X ? half.Y : -half.Y);
                along -= Area.X * 2;
                return new Vector2(along < Area.Y ? half.X : -half.X, along % Area.Y - half.Y);
            default:
                return Vector2.Zero;
        }
    }

    private Vector2 Around()
    {
        var (sin, cos) = MathF.SinCos(RollInSlot() * MathF.Tau);
        return new Vector2(cos, sin);
    }

    private float RollInSlot() => slot.From + slot.Size * dice.Roll();

    /// <summary>
    /// The root of the growth in area: stretching by 2 and 8 gives 4. Mirroring makes the
    /// determinant negative, hence Abs.
    /// </summary>
    private static float ScaleOf(in Matrix3x2 world) => MathF.Sqrt(MathF.Abs(world.GetDeterminant()));
}
