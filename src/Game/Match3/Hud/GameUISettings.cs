/*
 * Slides four buttons out above the gear and back, and flips the player's settings. The flag
 * isSetting holds whether they are out; GameSettings turns it over and moves veil and buttons to
 * match, while CloseSettings and GameExit go through the same toggle. Switch changes one setting,
 * then redraws the marks from the stored values.
 */
namespace Game;

/// <summary>The buttons that come out above the gear: vibration, music, sound and the way out.</summary>
public sealed class GameUISettings : LevelComponent<GameUISettings>
{
    private const float OpenTime = 0.25f, CloseTime = 0.1f, Interval = 0.05f, VeilTime = 0.3f;

    public ButtonAnimation SettingButton = null!;
    public RectTransform VibrationButton = null!;
    public RectTransform MusicButton = null!;
    public RectTransform SoundButton = null!;
    public RectTransform ExitButton = null!;

    // Drawn over what is switched off
    public SceneObject VibrationDisable = null!;
    public SceneObject MusicDisable = null!;
    public SceneObject SoundDisable = null!;

    /// <summary>Where the buttons wait, beyond the edge.</summary>
    public RectTransform BackPosition = null!;

    private bool isSetting;

    public void InitSettings()
    {
        // Resets the flag and the marks alone; no button is moved here.
        isSetting = false;
        ShowSettings();
    }

    public void EnableSetting() => SettingButton.BtnState = BtnState.Normal;
    public void DisableSetting() => SettingButton.BtnState = BtnState.Disabled;

    /// <summary>Opens or closes the buttons.</summary>
    public void GameSettings()
    {
        if (GameStateManager.Instance.GameState != GameState.Playing) return;
        isSetting = !isSetting;
        if (isSetting) LayerMaskManager.Instance.ShowMask(GameBtnType.Setting, VeilTime);
        else
        {
            GameUI.Instance.EnableAllBtn();
            LevelTouchListener.Instance.EnableTouch();
            LayerMaskManager.Instance.DisableMask();
        }
        RectTransform[] buttons = [VibrationButton, MusicButton, SoundButton, ExitButton];
        for (var i = 0; i < buttons.Length; i++)
        {
            Tween.Kill(buttons[i].Object);
            // The delays run in opposite order. Opening, vibration starts at once and the exit
            // after 0.15 seconds, so the last arrives at 0.4; closing, the exit leaves first and
            // vibration last, done after 0.25.
            if (isSetting) buttons[i].MoveXTo(SettingButton.Object.Rect!.AnchoredPosition.X, OpenTime).Delay(i * Interval).Ease(Ease.OutBack);
            else buttons[i].MoveXTo(BackPosition.AnchoredPosition.X, CloseTime).Delay((buttons.Length - 1 - i) * Interval);
        }
    }

    /// <summary>Puts the buttons away if they are out.</summary>
    public static bool CloseSettings()
    {
        // Can be called without a level on screen. False tells the caller that nothing was out;
        // past this check isSetting is true, so the toggle below can only close.
        if (!Instance.Exists() || !Instance.isSetting) return false;
        Instance.GameSettings();
        return true;
    }

    public void OnClickSound() => Switch(GameSetting.Sound);
    public void OnClickMusic() => Switch(GameSetting.Music);
    public void OnClickVibration() => Switch(GameSetting.Vibrate);

    public void GameExit()
    {
        LevelMoments.WantsOut.Happen();
        GameSettings();
    }

    private void Switch(GameSetting setting)
    {
        setting.Switch();
        ShowSettings();
    }

    private void ShowSettings()
    {
        SoundDisable.SetActive(!GameSetting.Sound.IsOn());
        MusicDisable.SetActive(!GameSetting.Music.IsOn());
        VibrationDisable.SetActive(!GameSetting.Vibrate.IsOn());
    }
}
