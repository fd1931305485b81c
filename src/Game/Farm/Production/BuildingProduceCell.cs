/*
 * Fills one entry of a building's list of goods: InitData looks up the good's row, and the
 * player's level then decides whether the lock or the ingredients with the button appear.
 * BuildingProduceWindow reads Good back when a good is ordered, so InitData has to run before
 * that.
 */
namespace Game;

/// <summary>A good that a building can make, with what goes into it.</summary>
public sealed class BuildingProduceCell : Component
{
    public Text TxtTitle = null!, TxtLevel = null!, TxtTime = null!, TxtStoreCount = null!, TxtCount = null!;
    public Image IconGood = null!;
    public SceneObject IconLock = null!, NeedGoods = null!, BtnDo = null!;
    public IconGood GoodCell = null!;

    public GoodListsRow Good { get; private set; } = null!;

    public void InitData(GoodCountObj made)
    {
        Good = GoodListsRow.Get(made.GoodId);
        var isUnlock = Progress.SelectLevel.Value >= Good.Level;
        IconGood.Sprite = Sprites.Find(Good.ID);
        TxtTitle.SetKey(Good.ID);
        TxtLevel.SetKey("txt_level", Good.Level);
        // Time is in minutes, and 60 turns it into seconds: 5 gives 300.
        TxtTime.Value = TimeServices.Instance.GetTimeStrType1(Good.Time * 60);
        TxtCount.Object.SetActive(made.Count > 1);
        TxtCount.Set($"x{made.Count}");
        TxtStoreCount.Set(StoreManager.Instance.CountOf(Good.ID));
        IconLock.SetActive(!isUnlock);
        NeedGoods.SetActive(isUnlock);
        BtnDo.SetActive(isUnlock);
        GoodCell.Fill(Good.Need ?? [], static (icon, good) => icon.ShowNeed(good));
    }
}
