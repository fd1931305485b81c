namespace Game;

/// <summary>The player's pets have lost: who was too strong, and what helps.</summary>
public sealed class PetFireFailWindow : UIWindowBase
{
    private Action? callBack;
    private PetCellView? rival;

    public SceneObject PetParent = null!;
    public Text TxtRival = null!, TxtMine = null!, TxtTheirs = null!;

    public void InitData(PetFireData opponent, PetFight fight, Action callBack)
    {
        this.callBack = callBack;
        AudioPlayManager.PlaySFX2D(AudioKey.PK_Fail);
        rival?.Object.Destroy();
        if (fight.Mine.Count > 0)
        {
            rival = PetCellView.Show(fight.Hero.Pet, PetParent, -1.7f);
            TxtRival.SetKey("txt_fight_rival", fight.Hero.Pet.Name);
        }
        TxtMine.Set(PetBonus.PowerOf(fight.Mine));
        TxtTheirs.Set(opponent.Power);
    }

    public void OnClickContinueBtn() => OnClickClose();

    public override void OnClickNull() { }

    public override void OnClose()
    {
        var next = callBack;
        callBack = null;
        next?.Invoke();
    }
}
