/*
 * Shows the egg in the nest with its time left, and the pets on offer below the same count of
 * tickets. Refresh redraws it all when the window opens and after an egg is laid; between those,
 * Frame has RefreshGoodTime follow the clock. The state of the nest stays in Hatchery and is read
 * anew each time, while left remembers what was last drawn.
 */
namespace Game;

/// <summary>The nest of the hatchery, and who could be in it.</summary>
public sealed class HatcheryWindow : UIWindowBase
{
    /// <summary>How high a pet floats in its dreams, and the seconds of each way.</summary>
    private const float FloatHeight = 20, FloatTime = 2;

    /// <summary>
    /// The seconds last drawn. -1 equals no time that RefreshGoodTime can get, as that stops at 0,
    /// and so forces a redraw.
    /// </summary>
    private int left = -1;

    public SceneObject BtnSpeed = null!, PetRtf = null!, PetContent = null!, Fx_work = null!, Fx_work_bottom = null!;
    public Text TxtTitle = null!, TxtTime = null!, TxtTicket = null!;
    public HatcheryListCell ListCell = null!;

    private static int Tickets => StoreManager.Instance.CountOf(StoreManager.HatcheryTicket);

    public override void OnOpen() => Refresh();

    public void OnClickCell(HatcheryListCell cell)
    {
        if (Hatchery.Egg is not null)
        {
            UIManager.ShowTipsFloat("txt_hatchery_busy");
            return;
        }
        // With too few tickets the warehouse has already shown what is missing, so nothing more is
        // said here.
        if (!Hatchery.Begin(cell.PetObj)) return;
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Building);
        Refresh();
    }

    public void OnClickSpeedBtn()
    {
        if (Hatchery.Egg is not { } egg) return;
        OnClickClose();
        // The server may have brought another nest by then.
        UIManager.OpenUIWindow<FarmAddSpeedWindow>()?.InitData(egg.GetLeftTime(), static () =>
        {
            if (Hatchery.Egg is { } now) Hatchery.Building.Finish(now);
        });
    }

    /// <summary>Orders bring tickets.</summary>
    public void OnClickPetTicket()
    {
        OnClickClose();
        UIManager.OpenUIWindow("OrderListWindow");
    }

    protected override void Frame() => RefreshGoodTime();

    private void Refresh()
    {
        TxtTicket.Set(Tickets);
        ListCell.Fill(Hatchery.Pets.Offers(Tickets).ToList(), static (cell, pet) => cell.InitData(pet, Tickets));
        // Clears away the pet of the last refresh, or the next one would stand beside it.
        StaticFuns.DestroyAllSceneObj(PetContent);
        if (Hatchery.Egg?.Pet is { } pet)
        {
            Hatchery.Pets.Show(pet, PetContent);
            TxtTitle.Value = $"{Texts.Get(pet.PetID)} {Texts.Get("txt_lv_pets")}{pet.Level}";
        }
        else TxtTitle.Key = "txt_hatchery_empty";
        // An empty nest and a hatched egg both have 0 seconds left, so without this the text of
        // the one could stay for the other.
        left = -1;
        RefreshGoodTime();
    }

    private void RefreshGoodTime()
    {
        var egg = Hatchery.Egg;
        var now = Math.Max(0, egg?.GetLeftTime() ?? 0);
        if (now == left) return;
        // Switches the animation just where it begins or ends. From 60 to 59 it runs on; from -1
        // or 0 to 60 it starts, and at 0 it stops.
        if (left <= 0 || now == 0) SetPetViewAni(now > 0);
        left = now;
        BtnSpeed.SetActive(now > 0);
        if (now > 0) TxtTime.Value = TimeServices.Instance.GetCurrentTimeHMS(now);
        else TxtTime.Key = egg is null ? "txt_hatchery_waiting" : "txt_finished";
    }

    private void SetPetViewAni(bool animate)
    {
        Fx_work.SetActive(animate);
        Fx_work_bottom.SetActive(animate);
        Tween.Kill(PetRtf.Rect!);
        // The way up is counted from where the pet is, so a start in mid-float would carry it
        // higher than FloatHeight.
        PetRtf.Rect!.AnchoredPosition = PetRtf.Rect.AnchoredPosition with { Y = 0 };
        if (animate) PetRtf.Rect.MoveTo(PetRtf.Rect.AnchoredPosition + new Vector2(0, FloatHeight), FloatTime).Ease(Ease.InOutSine).BackAndForth();
    }
}
