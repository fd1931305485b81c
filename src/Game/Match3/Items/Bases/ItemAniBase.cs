namespace Game;

/// <summary>
/// The look of an obstacle. Its template may have an animation for each level, such as "Click_2", or one for all of them, "Click";
/// what stands at rest on each level are sprites with the level at their end.
/// </summary>
public class ItemAniBase : Component
{
    private const int MostLayers = 4, MostClicks = 5;

    public SpriteRenderer? Picture;

    /// <summary>The sprites for <see cref="Picture"/>, without the level.</summary>
    public SpriteSet? Pictures { get; set; }

    public Animator Animator => Get<Animator>()!;

    /// <summary>Rests at a level.</summary>
    public void ShowLevel(int level)
    {
        ShowPicture(level);
        if (Animator.Has("item_ani_idle_" + level)) PlayAniByName("item_ani_idle_" + level);
        else if (Animator.Default is null) Animator.Stop();
        else PlayAniByName(Animator.Default);
    }

    /// <summary>Changes the picture, while whatever moves goes on.</summary>
    public virtual void ShowPicture(int level)
    {
        if (Picture is not null && Pictures is not null) Picture.Sprite = Pictures.Find($"{level}");
    }

    public void PlayAniByName(string name) => Animator.Play(name);

    /// <summary>A piece at this level is hit: it loses a layer, or its last one.</summary>
    public void ChangeAniByLevel(int level)
    {
        if (level == 0) Trigger("Explode");
        if (level is <= 0 or > MostLayers) return;
        ShowPicture(level - 1);
        Trigger($"Demotion_{level}_{level - 1}");
    }

    public void ShowTapAniByLevel(int level)
    {
        if (level is >= 0 and <= MostClicks) Trigger($"Click_{level}");
    }

    public void Shake() => Trigger("Shake");

    private void Trigger(string name)
    {
        if (!Animator.Trigger(name)) Animator.Trigger(name.Split('_')[0]);
    }
}
