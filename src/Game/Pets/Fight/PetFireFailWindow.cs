namespace Game;

/// <summary>The player's pets have lost: who was too strong, and what helps.</summary>
public sealed class PetFireFailWindow : PetFireEndWindow
{
    public Text TxtRival = null!, TxtMine = null!, TxtTheirs = null!;

    public void InitData(PetFireData opponent, PetFight fight, Action callBack)
    {
        var rival = fight.Mine.Count > 0 ? fight.Hero.Pet : null;
        Begin(AudioKey.PK_Fail, rival, -1.7f, callBack);
        if (rival is not null) TxtRival.SetKey(fight.IsDraw ? "txt_fight_draw" : "txt_fight_rival", rival.Name);
        TxtMine.Set(PetBonus.PowerOf(fight.Mine));
        TxtTheirs.Set(opponent.Power);
    }
}
