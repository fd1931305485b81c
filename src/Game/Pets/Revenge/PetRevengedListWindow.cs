/*
 * Lists the recorded visits and starts the fights of revenge. Showing the window fills the rows
 * from PetRevengeLog, and Frame keeps the tries and the refill time current. A click on a row goes
 * through its checks, lets PetRevengeLog settle the fight, and hands the finished result to
 * PetFireWindow.
 */
namespace Game;

/// <summary>Tells who was on the player's farm, and lets the pets pay back those who got in.</summary>
public sealed class PetRevengedListWindow : UIWindowBase
{
    private const int RefreshEvery = 11;

    private int frames;

    public SceneObject NoLogs = null!, ListView = null!;
    public PetRevengedListCell ListCell = null!;
    public Text TxtTimes = null!, TxtRefillTime = null!;

    public override void OnShow() => InitData();

    public void OnClickRevengeBtn(PetRevengedListCell cell)
    {
        var record = cell.RecordData;
        if (record.IsRevenged)
        {
            UIManager.ShowTipsFloat("txt_tips_35");
            return;
        }
        if (PetsManager.Instance.Deployed.Pets.Count == 0)
        {
            UIManager.ShowTipsFloat("txt_pets_none_out");
            return;
        }
        // Asked last, so that a click on a visit already avenged, or one without pets deployed,
        // returns before it reaches the tries.
        if (!PetTries.Revenges.Take())
        {
            PetClub.Offer("txt_revenge_used_up");
            return;
        }
        var fight = PetRevengeLog.TakeRevenge(record);
        UIManager.OpenUIWindow<PetFireWindow>()!.InitData(record.Attacker, fight, record.GoodList ?? []);
    }

    protected override void Frame()
    {
        // The old value is tested before it grows, so the texts are refreshed at counts 0, 11, 22
        // and so on.
        if (frames++ % RefreshEvery == 0) RefreshRefillTime();
    }

    private void InitData()
    {
        RefreshRefillTime();
        var records = PetRevengeLog.GetRevengeList();
        NoLogs.SetActive(records.Count == 0);
        ListView.SetActive(records.Count > 0);
        ListCell.Fill(records, static (cell, record) => cell.InitData(record));
        // Must follow Fill: the rows read IsNew while they are filled, and show their mark by it.
        PetRevengeLog.SetAllSeen();
    }

    private void RefreshRefillTime()
    {
        TxtTimes.SetKey("txt_revenge_times", PetTries.Revenges.Left, PetTries.Revenges.Max);
        TxtRefillTime.Object.SetActive(PetTries.Revenges.Left < PetTries.Revenges.Max);
        TxtRefillTime.SetKey("txt_refill", TimeServices.Instance.GetCurrDayEndStr());
    }
}
