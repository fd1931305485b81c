namespace Game;

/// <summary>The three helpers that can be taken into a level.</summary>
public sealed class GameSelectBoosterList : Component
{
    public GameSelectBoosterItem RocketBooster = null!;
    public GameSelectBoosterItem TntBooster = null!;
    public GameSelectBoosterItem LightballBooster = null!;
    public Text BoosterTitle = null!;

    private GameStartWindow? gameStartWindow;

    private GameSelectBoosterItem[] Items => [RocketBooster, TntBooster, LightballBooster];

    /// <summary>All helpers stay behind until the player picks them.</summary>
    /// <param name="gameStartWindow">Hears of every tap, for its lesson; null elsewhere.</param>
    public void InitData(GameStartWindow? gameStartWindow)
    {
        this.gameStartWindow = gameStartWindow;
        BoosterTitle.Key = Progress.SelectLevel.Value < BoosterInfo.BoostersTutorialLevel ? "txt_start_boosters_later" : "txt_start_boosters";
        foreach (var item in Items) item.Init(this);
    }

    /// <summary>Shows these picked, as far as there are any left.</summary>
    public void Pick(List<ItemType> helpers)
    {
        foreach (var item in Items) item.RefreshUI(helpers.Contains(item.ItemType));
    }

    /// <summary>Shows one helper picked and the others left behind.</summary>
    public void RefreshUI(GameSelectBoosterItem selectBooster)
    {
        foreach (var item in Items) item.RefreshUI(item == selectBooster);
    }

    // Also when a window above was closed: helpers may have been bought there. Those that were picked stay so.
    protected override void Shown()
    {
        foreach (var item in Items) item.RefreshUI(item.IsSelect);
    }

    public void OnClickItem() => gameStartWindow?.OnClickTutorial();

    /// <summary>The special pieces with which the level begins.</summary>
    public List<ItemType> GetSelectList() => [.. from item in Items where item.IsSelect select item.ItemType];
}
