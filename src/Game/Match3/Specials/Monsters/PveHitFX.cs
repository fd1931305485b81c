namespace Game;

/// <summary>The look of a spark that flies to the monster.</summary>
public sealed class PveHitFX : PoolObject
{
    public SceneObject FireView = null!;

    /// <summary>Without its fire only the trail is left, which fades.</summary>
    public void SetFireActive(bool isShow) => FireView.SetActive(isShow);
}
