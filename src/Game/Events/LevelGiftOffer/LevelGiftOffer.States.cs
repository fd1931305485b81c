/*
 * Opens the pack window as it stands, with a card's balloon out, or at the level of the last pack.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the packs that levels open.</summary>
internal static class LevelGiftOfferStates
{
    public static void First() => UIManager.OpenUIWindow<LevelGiftOfferWindow>();

    public static Steps Info()
    {
        var window = UIManager.OpenUIWindow<LevelGiftOfferWindow>()!;
        yield return 0.6f;
        window.OnClickRewardInfo(window.Cell);
    }

    public static Steps Last()
    {
        // OnOpen builds the list from the level, so it is set before opening.
        Progress.SelectLevel.Value = LevelGiftOfferRow.Rows[^1].Level;
        yield return 1;
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<LevelGiftOfferWindow>();
    }
}
