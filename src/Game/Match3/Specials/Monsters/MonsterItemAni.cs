namespace Game;

/// <summary>What a monster does: it idles, feels hits, and goes for good.</summary>
public sealed class MonsterItemAni : Component
{
    public const string AniGuide = "guide";
    public const string AniIdle = "idle";
    public const string AniHitNormal = "hitNormal";
    public const string AniHitSkill = "hitSkill";
    public const string AniDead = "death";

    private string currAniName = "";

    public bool IsDead { get; private set; }

    public Skeleton Animator => Get<Skeleton>()!;

    /// <summary>Does nothing any more once the monster is dead.</summary>
    public void PlayAniByName(string aniName, bool isLoop)
    {
        if (IsDead) return;
        (currAniName, IsDead) = (aniName, aniName == AniDead);
        Animator.Play(aniName, isLoop);
    }

    /// <summary>What its last animation comes down to.</summary>
    public void Burst() => GameManager.Instance.CameraShaker(5, 6, 0.6f);

    protected override void Created() => Animator.Completed += _ =>
    {
        if (currAniName is AniHitNormal or AniHitSkill) PlayAniByName(AniIdle, true);
    };
}
