namespace Game;

/// <summary>A helper that can be taken into a level: locked, waiting, picked, or free for some time.</summary>
public sealed class GameSelectBoosterItem : Component
{
    private const int AnHour = 3600;

    public SceneObject lockState = null!;
    public Text txtUnlock = null!;

    public Image boosterIcon = null!;

    // While it waits: how many the player has, or the way to get some
    public SceneObject nomalState = null!;
    public SceneObject nomalBoosterCount = null!;
    public Text nomalBoosterCountText = null!;
    public SceneObject nomalAddBooster = null!;

    public SceneObject selectState = null!;
    public SceneObject selectBoosterIcon = null!;

    public SceneObject unLimite = null!;
    public Text unLimiteTimeText = null!;

    private GameSelectBoosterList gameSelectBoosterList = null!;
    private CountDown? unlimiteCountDown;

    public ItemType itemType { get; set; }

    public Sprite Picture
    {
        set
        {
            boosterIcon.Sprite = value;
            boosterIcon.SetNativeSize();
        }
    }

    /// <summary>It comes along into the next level.</summary>
    public bool isSelect { get; private set; }

    public GameSelectBoosterList GetGameSelectBoosterList() => gameSelectBoosterList;

    public void Init(GameSelectBoosterList list)
    {
        gameSelectBoosterList = list;
        RefreshUI(false);
    }

    public void RefreshUI(bool isSelect)
    {
        var stock = Stock.GetSpecialItemByType(itemType);
        var isOpen = Progress.SelectLevel.Value >= BoosterInfo.BoostersTutorialLevel;
        unlimiteCountDown = isOpen ? TakeItemManager.GetUnlimite(itemType) : null;
        var isFree = unlimiteCountDown is not null;
        this.isSelect = isFree || isOpen && isSelect && stock > 0;

        lockState.SetActive(!isOpen);
        boosterIcon.Object.SetActive(isOpen);
        nomalState.SetActive(isOpen && !this.isSelect);
        nomalBoosterCount.SetActive(stock > 0);
        nomalAddBooster.SetActive(stock == 0);
        selectState.SetActive(this.isSelect);
        selectBoosterIcon.SetActive(this.isSelect && !isFree);
        unLimite.SetActive(isFree);
        nomalBoosterCountText.Set(stock);
        txtUnlock.Value = $"{Texts.Get("txt_level")} {BoosterInfo.BoostersTutorialLevel}";
    }

    public void OnClickItem()
    {
        if (lockState.ActiveSelf) return;
        if (unlimiteCountDown is not null)
        {
            // It comes along anyway, but the lesson waits for a tap.
            gameSelectBoosterList.OnClickItem();
            return;
        }
        if (Stock.GetSpecialItemByType(itemType) == 0)
        {
            UIManager.OpenUIWindow<BoosterBuyWindow>()?.InitData(itemType, this);
        }
        else
        {
            RefreshUI(!isSelect);
            Get<Animator>()!.Play(isSelect ? "pick" : "leave");
            Audio.Play("UI/toggle");
        }
        gameSelectBoosterList.OnClickItem();
    }

    protected override void Frame()
    {
        if (unlimiteCountDown is null) return;
        if (unlimiteCountDown.IsTimeUp()) RefreshUI(false);
        else unLimiteTimeText.Value = unlimiteCountDown.GetCurrentTime() < AnHour ? unlimiteCountDown.GetCurrentTimeMS() : unlimiteCountDown.GetCurrTimeDHMS();
    }
}
