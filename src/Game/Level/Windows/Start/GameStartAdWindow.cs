namespace Game;

/// <summary>Before a level begins, offers a gift for it to whoever watches an advertisement.</summary>
public sealed class GameStartAdWindow : UIWindowBase
{
    private static readonly RewardType[] Gifts =
    [
        RewardType.RocketH, RewardType.Tnt, RewardType.Lightball, RewardType.GameMove,
        RewardType.Booster1, RewardType.Booster2, RewardType.Booster3, RewardType.Booster4
    ];

    private List<ItemType> helpers = [];

    /// <param name="helpers">What the player takes along anyway.</param>
    public void InitData(List<ItemType> helpers) => this.helpers = helpers;

    /// <summary>The level begins without a gift.</summary>
    public void OnClickCloseBtn()
    {
        OnClickClose();
        LevelEntry.Start(helpers);
    }

    /// <summary>Without the advertisement there is no gift, and the start window is in view again.</summary>
    public void OnClickClaimBtn()
    {
        OnClickClose();
        AdsService.Instance.ShowAdPosVideo(AdPosType.Booster, isSeen =>
        {
            if (isSeen) Give(Dice.Pick(Gifts));
        });
    }

    public override void OnClickNull() { }

    /// <summary>Gives it, shows it, and then begins the level.</summary>
    public void Give(RewardType type)
    {
        UIManager.CloseAllUI(isPlayAnim: false);
        var piece = Stock.GetItemTypeByRewardType(type);
        if (piece != ItemType.None) helpers.Add(piece);
        LevelEntry.IsAddGameMove = type == RewardType.GameMove;
        var gift = new RewardCellData(type, type == RewardType.GameMove ? LevelEntry.GiftMoves : 1);
        RewardDataManager.Instance.SaveGetRewardData(gift, isRefresh: false);
        RewardManager.Instance!.PopUps.ShowRewardMultiple([gift], () => LevelEntry.Start(helpers));
    }
}
