namespace Game;

/// <summary>Once in a level, a new special piece throws out a gift for whoever watches an advertisement.</summary>
public sealed class GameUIGift : LevelComponent<GameUIGift>
{
    private const float PopTime = 0.3f, FlyTime = 1;

    /// <summary>Units that the gift rises above the higher end of its way.</summary>
    private const float Rise = 3;

    private static readonly ItemType[] Gifts = [ItemType.RocketH, ItemType.Tnt, ItemType.Lightball, ItemType.Plane];

    /// <summary>Where the gift waits to be taken.</summary>
    public SceneObject AdGiftParent = null!;

    public Animator AdGift = null!;

    private bool isShowAd;

    /// <param name="start">The place of the new special piece.</param>
    public void ShowGetAdGift(Vector2 start)
    {
        if (isShowAd || GameStateManager.Instance.GameState != GameState.Playing || !AdsService.Instance.GetAdPosIsShowByType(AdPosType.GameGift)) return;
        isShowAd = true;
        Run(FlyToPlace(start));
    }

    public void OnClickAdGiftBtn()
    {
        if (GameStateManager.Instance.GameState != GameState.Playing) return;
        var gift = Dice.Pick(Gifts);
        AdsService.Instance.ShowAdPosVideo(AdPosType.GameGift, isSeen =>
        {
            // The answer may come after the level, or to a second tap.
            if (!this.Exists() || !AdGift.Object.IsActive) return;
            AdGift.Object.SetActive(false);
            if (isSeen) TakeItemManager.Instance.ShowReviveItem([gift]);
        });
    }

    private Steps FlyToPlace(Vector2 start)
    {
        var (gift, end) = (AdGift.Object, AdGiftParent.Position);
        gift.SetActive(true);
        AdGift.Play("StableAnimation");
        gift.Position = start;
        gift.PopFrom(0.1f, PopTime);
        var top = new Vector2(start.X + (end.X - start.X) / 3, Math.Max(start.Y, end.Y) + Rise);
        yield return Wait.For(gift.MoveCurvedTo(end, Vector2.Lerp(start, top, 2 / 3f), Vector2.Lerp(end, top, 2 / 3f), FlyTime).Ease(Ease.InQuad));
        AdGift.Play("IdleAnimation");
    }
}
