using SkiaSharp;

namespace Game;

/// <summary>A pet as it is seen: it stands, runs, fights and sleeps. Any screen can have one.</summary>
public sealed class PetCellView : Component
{
    /// <summary>What it can do besides: "hit" and "joy" are over by themselves, "spin" and "sleep" go on.</summary>
    public const string IdleAni = "idle", RunAni = "run", AttackAni = "attack";

    /// <summary>A young one is small, but its head not so much.</summary>
    private const float Youngest = 0.68f, YoungestHead = 1.2f;

    /// <summary>From this level on it is as tall as it gets.</summary>
    private const int Tallest = 8;

    private static readonly SKColor Dragged = new(0x80, 0x80, 0x80), Hurt = new(0xff, 0x70, 0x60);

    private Skeleton skeleton = null!;

    /// <summary>All of it, and its head.</summary>
    public SceneObject Figure = null!, Skull = null!;

    /// <summary>The letters over its sleep, which can be read whichever way it looks.</summary>
    public SceneObject Dreams = null!;

    /// <summary>The dust that it raises when it runs.</summary>
    public Particles Smoke = null!;

    /// <summary>How far the tallest of this level reach up from the ground, with what they wear on their heads.</summary>
    public static float HeightAt(int level) => 180 + 10 * level;

    /// <param name="scale">Negative ones look to the left.</param>
    public static PetCellView Show(PetObj pet, SceneObject parent, float scale = 1) => Show(pet.Kind.ID, pet.Level, parent, scale);

    /// <inheritdoc cref="Show(PetObj, SceneObject, float)"/>
    public static PetCellView Show(string petID, int level, SceneObject parent, float scale = 1)
    {
        var view = SceneObjectPool.CreateObject($"HomeUI/Pets/{petID}", parent).Get<PetCellView>()!;
        view.Object.LocalScale = new Vector2(scale, MathF.Abs(scale));
        view.Dreams.LocalScale = new Vector2(MathF.Sign(scale), 1);
        view.SetLevel(level);
        view.ShowAniByName(IdleAni);
        return view;
    }

    /// <summary>Everything but running and standing about begins at its beginning.</summary>
    public void ShowAniByName(string name)
    {
        if (name is IdleAni or RunAni) StaticFuns.SkeletonRandomAni(skeleton, name, isLoop: true);
        else skeleton.Play(name, name is "spin" or "sleep");
        Smoke.Emitting = name == RunAni;
    }

    /// <summary>What is dragged away leaves its shadow behind.</summary>
    public void ShowDragColor(bool drag) => skeleton.Colour = drag ? Dragged : SKColors.White;

    /// <summary>Is red for a moment.</summary>
    public void ShowPetHurtFx()
    {
        skeleton.Colour = Hurt;
        Run(Recover());
    }

    protected override void Created()
    {
        skeleton = Get<Skeleton>()!;
        skeleton.Completed += animation =>
        {
            if (skeleton.IsOver && animation is AttackAni or "hit" or "joy") ShowAniByName(IdleAni);
        };
    }

    private void SetLevel(int level)
    {
        skeleton.Skin = $"{level}";
        var grown = Math.Clamp((level - 1) / (Tallest - 1f), 0, 1);
        Figure.LocalScale = new Vector2(float.Lerp(Youngest, 1, grown));
        Skull.LocalScale = new Vector2(float.Lerp(YoungestHead, 1, grown));
    }

    private Steps Recover()
    {
        yield return 0.1f;
        skeleton.Colour = SKColors.White;
    }
}
