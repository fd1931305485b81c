/*
 * Fills one row of the list of visits from a single record. InitData keeps that record in
 * RecordData, where PetRevengedListWindow reads it back when the player asks for revenge from this
 * row.
 */
namespace Game;

/// <summary>One visit: by whom, with which pets, what they wanted, and what came of it.</summary>
public sealed class PetRevengedListCell : Component
{
    public UserBaseInfo UserInfo = null!;
    public Text TxtTime = null!, TxtSafe = null!, TxtResult = null!;
    public SceneObject BtnRevenge = null!, BtnRevengeDisable = null!, IconWin = null!, IconFail = null!, IconNew = null!, GoodsView = null!;
    public IconPet PetCell = null!;
    public IconGood GoodCell = null!;

    public PetRevengeRecordData RecordData { get; private set; } = null!;

    public void InitData(PetRevengeRecordData record)
    {
        RecordData = record;
        UserInfo.InitData(record.Attacker.PlayerInfo);
        IconWin.SetActive(record.IsResultWin);
        IconFail.SetActive(!record.IsResultWin);
        TxtResult.Key = record.IsResultWin ? "txt_revenge_held" : "txt_revenge_raided";
        IconNew.SetActive(record.IsNew);
        // Each button follows its own flag of the record; neither is worked out as the opposite of
        // the other.
        BtnRevenge.SetActive(record.CanBeRevenged);
        BtnRevengeDisable.SetActive(record.IsRevenged);
        TxtTime.Value = TimeServices.Instance.GetTimeAgoStrByST(record.TimeStamp);
        PetCell.Fill(record.Attacker.PlayerPets, static (icon, pet) => icon.InitData(pet));
        // Only null counts as nothing taken: an empty list would still show GoodsView and hide
        // TxtSafe.
        GoodsView.SetActive(record.GoodList is not null);
        TxtSafe.Object.SetActive(record.GoodList is null);
        // Null is summed as an empty list, so Fill runs for either kind of record.
        GoodCell.Fill(GoodCountObj.Sum(record.GoodList ?? []), static (icon, good) => icon.InitData(good));
    }
}
