namespace Game;

/// <summary>
/// Something on the town map that can come and go: a building, a bed, a heap of stones, a lamp that is still to be bought. Its name ends with
/// its number, as in "Lamp_1021".
/// </summary>
public class GoodBaseView : Component
{
    /// <summary>Seconds in which it pops up or shrinks away.</summary>
    private const float AniDuration = 0.3f;

    private int? showID;

    /// <summary>The number of a building in its id; 0 for all else.</summary>
    public int GoodID { get; set; }

    public GoodViewType GoodType { get; set; }

    /// <summary>How far above its place an arrow points down at it.</summary>
    public float ArrowHeight { get; set; } = 1.6f;

    /// <summary>The map moves to it when it is built.</summary>
    public bool IsShowCenter { get; set; }

    public int ShowID => showID ??= int.TryParse(Object.Name.AsSpan(Object.Name.LastIndexOf('_') + 1), out var id) ? id : 0;

    /// <summary>It stands there. What doesn't is neither refreshed nor tapped.</summary>
    public bool GoodIsShow { get; private set; }

    /// <summary>Whether it stands on the map when the player comes there.</summary>
    public virtual bool CheckIsStanding() => true;

    /// <summary>The map shows another farm now. All that isn't refreshed anyway follows here.</summary>
    public virtual void ShowFarm() => SetIsShow(CheckIsStanding());

    /// <summary>Every tenth frame while it stands.</summary>
    public virtual void RefreshState() { }

    public void SetIsShow(bool isShow)
    {
        GoodIsShow = isShow;
        Object.SetActive(isShow);
    }

    /// <summary>Pops up.</summary>
    public virtual Steps ShowBuildAni()
    {
        var size = Object.LocalScale;
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Finish);
        SetIsShow(true);
        Object.LocalScale = Vector2.Zero;
        yield return Wait.For(Object.ScaleTo(size, AniDuration).Ease(Ease.OutBack));
    }

    /// <summary>Shrinks away after a while, and doesn't come back.</summary>
    public Steps CleanGood(float delay)
    {
        yield return delay;
        var size = Object.LocalScale;
        yield return Wait.For(Object.ScaleTo(Vector2.Zero, AniDuration).Ease(Ease.InBack));
        SetIsShow(false);
        Object.LocalScale = size;
    }
}
