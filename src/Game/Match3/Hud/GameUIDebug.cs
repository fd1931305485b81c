/*
 * Shows the level's number and difficulty, and switches GameManager.DebugMove by a tap.
 * GameUI.InitGameUI calls RefreshDebugInfo, which hides all of it unless GameEntry.IsOpenDebug is
 * on; a tap checks the same flag before SetDebugMode flips the mode together with its veil.
 */
namespace Game;

/// <summary>For developers: which level this is, and a tap on Poppy that lets the board hold still to be rearranged.</summary>
public sealed class GameUIDebug : LevelComponent<GameUIDebug>
{
    private const float VeilTime = 0.3f;

    public ButtonAnimation DebugButton = null!;
    public Text TxtLevel = null!;
    public Text TxtDiff = null!;

    public void EnableDebug() => DebugButton.BtnState = BtnState.Normal;
    public void DisableDebug() => DebugButton.BtnState = BtnState.Disabled;

    public void OnClickDebug()
    {
        if (GameEntry.IsOpenDebug) SetDebugMode(!GameManager.Instance.DebugMove);
    }

    public void SetDebugMode(bool isDebug)
    {
        GameManager.Instance.DebugMove = isDebug;
        if (isDebug) LayerMaskManager.Instance.ShowMask(GameBtnType.Logo, VeilTime);
        else LayerMaskManager.Instance.DisableMask();
        // Both branches end here, so the gear and the helpers are switched on even while the veil
        // is up.
        GameUI.Instance.EnableAllBtn();
    }

    public void RefreshDebugInfo()
    {
        foreach (var part in (ReadOnlySpan<Component>)[DebugButton, TxtLevel, TxtDiff]) part.Object.SetActiveOptimize(GameEntry.IsOpenDebug);
        if (!GameEntry.IsOpenDebug) return;
        TxtLevel.Value = $"lv {Progress.SelectLevel.Value}";
        TxtDiff.Value = ItemManager.Instance.GetDiffStr();
    }
}
