namespace Game;

/// <summary>What a piece shows in its place.</summary>
public sealed partial class ItemObj
{
    /// <summary>How white a piece stays that a light ball holds: its colour has to be seen.</summary>
    private const float HeldLight = 0.4f;

    private const string Lightning = "Scenes/Game/Items/SpecialItems/LightballItem/FX/fx_special_lightball_lightning";
    private const float Jitter = 0.03f;

    private Sequence? pulse;
    private PoolObject? lightballFX;

    /// <summary>A light ball has the piece: it shines, trembles and sparks.</summary>
    public void PlayLightballLockAni()
    {
        if (GetItemType() == ItemType.Match)
        {
            ItemShineImg.Alpha = 1;
            ItemShineImg.FadeTo(HeldLight, 0.3f);
        }
        EndLightning();
        lightballFX = Effect(Lightning, AniParent, Vector2.Zero);
        Pulse();
        SetRandomMove(Jitter);
    }

    /// <summary>Trembles until the piece's animations are stopped.</summary>
    public void SetRandomMove(float num)
    {
        var to = new Vector2(Dice.Range(0, num) - Dice.Range(0, num), Dice.Range(0, num) - Dice.Range(0, num));
        AniParent.MoveLocalTo(to, Dice.Range(0, 0.05f)).OnComplete(() => SetRandomMove(num));
    }

    public void CleanLightballLockAni()
    {
        Tween.Kill(ItemShineImg);
        ItemShineImg.Alpha = 0;
        EndPulse();
    }

    public void SpecialItemCreateAni()
    {
        AniParent.LocalScale = new Vector2(0.3f, 0.4f);
        AniParent.ScaleTo(1, 0.3f).Ease(Ease.OutBounce);
    }

    /// <summary>Shrinks, since another piece is about to take its place.</summary>
    public void PlayChangeItemAni(float duration)
    {
        Tween.Kill(AniParent);
        AniParent.ScaleTo(0.4f, duration);
    }

    public void SetImageIsHide(bool isHide) => AniParent.LocalScale = isHide ? Vector2.Zero : Vector2.One;

    /// <summary>Ends whatever the piece was showing; it rests in its place then.</summary>
    public void CleanAllAnimations()
    {
        CleanLightballLockAni();
        Hint.CleanItemHintAni();
        Touch.SelectItemAni(false);
        IsLightballLock = false;
        Tween.Kill(ItemBrightImg);
        ItemBrightImg.Alpha = 0;
        Tween.Kill(ItemImg);
        ItemImg.Alpha = 1;
        Tween.Kill(Object);
        Settle();
        EndLightning();
    }

    private void Pulse()
    {
        EndPulse();
        pulse = new Sequence(AniParent);
        pulse.Append(AniParent.ScaleTo(1.05f, 0.1f)).Append(AniParent.ScaleTo(1, 0.1f)).Loops();
    }

    /// <summary>Brings the look back to rest at once.</summary>
    internal void Settle(bool keepTurn = false)
    {
        Tween.Kill(AniParent);
        AniParent.LocalPosition = Vector2.Zero;
        AniParent.LocalScale = Vector2.One;
        if (!keepTurn) AniParent.Turn = 0;
    }

    internal void EndPulse()
    {
        pulse?.Kill();
        pulse = null;
    }

    private void EndLightning()
    {
        if (lightballFX is not null) SceneObjectPool.DestroyPoolObject(lightballFX);
        lightballFX = null;
    }
}
