/*
 * Shows one helper of the start window and decides whether it comes along. RefreshUI derives the
 * whole look from stock, level and free time, so taps, the list and the running clock all go
 * through it. Init must come first, because a tap reports to the list. With no stock left a tap
 * opens the shop, which picks the helper once it is paid.
 */
namespace Game;

/// <summary>A helper that can be taken into a level: locked, waiting, picked, or free for some time.</summary>
public sealed class GameSelectBoosterItem : Component
{
    private const int AnHour = 3600;

    public SceneObject LockState = null!;
    public Text TxtUnlock = null!;

    public Image BoosterIcon = null!;

    // While it waits: how many the player has, or the way to get some
    public SceneObject NormalState = null!;
    public SceneObject NormalBoosterCount = null!;
    public Text NormalBoosterCountText = null!;
    public SceneObject NormalAddBooster = null!;

    public SceneObject SelectState = null!;
    public SceneObject SelectBoosterIcon = null!;

    public SceneObject Unlimited = null!;
    public Text UnlimitedTimeText = null!;

    private GameSelectBoosterList gameSelectBoosterList = null!;
    /// <summary>
    /// Null while the helper is locked or not free; RefreshUI fetches it anew each time.
    /// </summary>
    private CountDown? unlimitedCountDown;

    public ItemType ItemType { get; set; }

    public Sprite Picture
    {
        set
        {
            BoosterIcon.Sprite = value;
            BoosterIcon.SetNativeSize();
        }
    }

    /// <summary>It comes along into the next level.</summary>
    public bool IsSelect { get; private set; }

    public GameSelectBoosterList GetGameSelectBoosterList() => gameSelectBoosterList;

    public void Init(GameSelectBoosterList list)
    {
        gameSelectBoosterList = list;
        RefreshUI(false);
    }

    /// <summary>
    /// The argument is only a wish: IsSelect holds what came of it.
    /// </summary>
    public void RefreshUI(bool isSelect)
    {
        var stock = Stock.GetSpecialItemByType(ItemType);
        var isOpen = Progress.SelectLevel.Value >= BoosterInfo.BoostersTutorialLevel;
        unlimitedCountDown = isOpen ? TakeItemManager.GetUnlimited(ItemType) : null;
        var isFree = unlimitedCountDown is not null;
        // Free time wins over wish and stock. With stock 0 and no free time, a wish of true still
        // gives false; with free time, a wish of false gives true.
        IsSelect = isFree || isOpen && isSelect && stock > 0;

        LockState.SetActive(!isOpen);
        BoosterIcon.Object.SetActive(isOpen);
        NormalState.SetActive(isOpen && !IsSelect);
        NormalBoosterCount.SetActive(stock > 0);
        NormalAddBooster.SetActive(stock == 0);
        SelectState.SetActive(IsSelect);
        // A free helper shows its remaining time instead of the pick mark.
        SelectBoosterIcon.SetActive(IsSelect && !isFree);
        Unlimited.SetActive(isFree);
        NormalBoosterCountText.Set(stock);
        TxtUnlock.SetKey("txt_level", BoosterInfo.BoostersTutorialLevel);
    }

    public void OnClickItem()
    {
        // A locked helper ignores taps, and the list doesn't hear of them.
        if (LockState.ActiveSelf) return;
        if (unlimitedCountDown is not null)
        {
            // The lesson waits for a tap all the same.
            Audio.Play("UI/button_click");
            UIManager.ShowTipsFloat("txt_start_booster_free");
            gameSelectBoosterList.OnClickItem();
            return;
        }
        if (Stock.GetSpecialItemByType(ItemType) == 0)
        {
            UIManager.OpenUIWindow<BoosterBuyWindow>()?.InitData(ItemType, this);
        }
        else
        {
            // IsSelect is read again below, after the refresh, so the animation matches the new
            // state.
            RefreshUI(!IsSelect);
            Get<Animator>()!.Play(IsSelect ? "pick" : "leave");
            Audio.Play("UI/toggle");
        }
        gameSelectBoosterList.OnClickItem();
    }

    protected override void Frame()
    {
        if (unlimitedCountDown is null) return;
        // When time runs out the helper falls back to unpicked, whatever its stock. Until then
        // 3599 seconds show as minutes and seconds, 3600 in the longer form.
        if (unlimitedCountDown.IsTimeUp()) RefreshUI(false);
        else UnlimitedTimeText.Value = unlimitedCountDown.GetCurrentTime() < AnHour ? unlimitedCountDown.GetCurrentTimeMS() : unlimitedCountDown.GetCurrTimeDHMS();
    }
}
