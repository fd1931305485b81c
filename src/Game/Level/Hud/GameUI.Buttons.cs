/*
 * Switches the debug, settings and booster buttons on and off, together or one at a time, and
 * passes selection and tip changes on to the boosters. SetBtnEnable builds on the two switches for
 * all buttons, so a new button has to join both.
 */
namespace Game;

/// <summary>Which buttons answer, and the helper in hand.</summary>
public sealed partial class GameUI
{
    public GameUIBoosterUseTips boosterUseTips = null!;

    public void EnabelAllBtn()
    {
        EnableDebug();
        EnableSetting();
        EnableBoosterObj();
    }

    public void DiableAllBtn()
    {
        DisableDebug();
        DisableSetting();
        DisableBoosterObj();
    }

    public void EnableSetting() => SettingButton.btnstate = BtnState.Nomal;
    public void DisableSetting() => SettingButton.btnstate = BtnState.Disabled;

    public void EnableBoosterObj()
    {
        foreach (var booster in boosters) booster.EnableBtn();
    }

    public void DisableBoosterObj()
    {
        foreach (var booster in boosters) booster.DisableBtn();
    }

    /// <summary>Only this one answers.</summary>
    public void SetBtnEnable(GameBtnType gameBtnType)
    {
        // Everything goes off first, so a type that none of the checks below matches, such as
        // Target, leaves no button answering.
        DiableAllBtn();
        if (gameBtnType == GameBtnType.Setting) EnableSetting();
        if (gameBtnType == GameBtnType.Logo) EnableDebug();
        // The distance from Booster1 is the index: Booster1 gives boosters[0]. The list must
        // therefore keep the order of the enum.
        if (gameBtnType is >= GameBtnType.Booster1 and <= GameBtnType.Booster4) boosters[gameBtnType - GameBtnType.Booster1].EnableBtn();
    }

    public void RefreshBoosterData()
    {
        foreach (var booster in boosters) booster.InitBooster();
    }

    public void SetSelectBooster(BoosterType boosterType, bool isSelect)
    {
        // Selecting one drops the others, so at most one type is in hand; deselecting leaves the
        // others as they are.
        foreach (var booster in boosters)
            if (booster.boosterType == boosterType) booster.SetIsSelect(isSelect);
            else if (isSelect) booster.SetIsSelect(false);
    }

    public void SetSelectAllBooster(bool isSelect)
    {
        foreach (var booster in boosters) booster.SetIsSelect(isSelect);
    }

    /// <summary>Says what the helper in hand does.</summary>
    public void SetShowBoosterUseTip(bool isShow, BoosterType boosterType)
    {
        boosterUseTips.Object.SetActive(isShow);
        // The type only matters when showing; hiding ignores it, so None will do.
        if (isShow) boosterUseTips.InitData(boosterType);
    }
}
