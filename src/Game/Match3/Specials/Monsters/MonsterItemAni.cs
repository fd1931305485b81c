namespace Game;

/// <summary>What a monster does: it idles, feels hits, and goes for good.</summary>
public sealed class MonsterItemAni : Component
{
    public const string ANI_GUIDE = "guide";
    public const string ANI_IDLE = "idle";
    public const string ANI_HIT_NORMAL = "hitNormal";
    public const string ANI_HIT_SKILL = "hitSkill";
    public const string ANI_DEAD = "death";

    private string currAniName = "";

    public bool isDead { get; private set; }

    public Skeleton animator => Get<Skeleton>()!;

    /// <summary>Does nothing any more once the monster is dead.</summary>
    public void PlayAniByName(string aniName, bool isLoop)
    {
        if (isDead) return;
        (currAniName, isDead) = (aniName, aniName == ANI_DEAD);
        animator.Play(aniName, isLoop);
    }

    /// <summary>What its last animation comes down to.</summary>
    public void Burst() => GameManager.Instance.CameraShaker(5, 6, 0.6f);

    protected override void Created() => animator.Completed += _ =>
    {
        if (currAniName is ANI_HIT_NORMAL or ANI_HIT_SKILL) PlayAniByName(ANI_IDLE, true);
    };
}
