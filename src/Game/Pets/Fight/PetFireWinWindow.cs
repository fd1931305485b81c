namespace Game;

/// <summary>The player's pets have won, and to whom that is owed.</summary>
public sealed class PetFireWinWindow : PetFireEndWindow
{
    private const float GoodTime = 0.3f;

    public SceneObject GoodsView = null!, BeatenView = null!;
    public IconPet PetCell = null!;
    public IconGood GoodCell = null!;
    public Text TxtHero = null!, TxtNext = null!;

    /// <param name="goods">Those that are safe now. Without any the pets go on to the fields.</param>
    public void InitData(PetFight fight, IReadOnlyList<GoodCountObj> goods, Action callBack)
    {
        var (pet, felled) = fight.Hero;
        Begin(AudioKey.PK_Win, pet, 2, callBack)!.ShowAniByName("joy");
        TxtHero.SetKey("txt_fight_hero", pet.Name, felled);
        TxtNext.Key = goods.Count > 0 ? "txt_fight_safe" : "txt_fight_loot";
        GoodsView.SetActive(goods.Count > 0);
        BeatenView.SetActive(goods.Count == 0);
        PetCell.Fill(fight.Theirs, static (icon, rival) =>
        {
            icon.InitData(rival);
            icon.SetIsDown(true);
        });
        GoodCell.Fill(GoodCountObj.Sum(goods), static (icon, good) =>
        {
            icon.InitData(good);
            icon.Object.PopFrom(0, GoodTime);
        });
    }
}
