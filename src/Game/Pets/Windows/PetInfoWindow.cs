/*
 * Shows one pet with its values and can sell it. InitData must run first, since the pet it stores
 * is what Sell and the stroking work on. The sell button only opens an AlertWindow, which gets
 * Sell as its callback.
 */
namespace Game;

/// <summary>A pet from near by, and what it would sell for.</summary>
public sealed class PetInfoWindow : UIWindowBase
{
    private const float Scale = 1.7f;

    private PetObj pet = null!;
    private PetCellView? petCell;

    public SceneObject PetParent = null!, BtnSell = null!, TxtDelNot = null!;
    public Image IconQuality = null!;
    public Text TitleTxt = null!, TxtLevel = null!, TxtPower = null!, TxtFire = null!, TxtHP = null!, TxtPrice = null!;

    /// <param name="isDeployed">Those that go out aren't for sale.</param>
    public void InitData(PetObj pet, bool isDeployed)
    {
        this.pet = pet;
        // The view of an earlier call is destroyed first, or two pets would stand in PetParent; on
        // the first call there is none.
        petCell?.Object.Destroy();
        petCell = PetCellView.Show(pet, PetParent, Scale);
        IconQuality.Sprite = PetTexts.BadgeOf(pet.Quality);
        TitleTxt.Key = pet.Kind.ID;
        TxtLevel.Value = PetTexts.LevelOf(pet);
        TxtPower.Set(pet.Power);
        TxtFire.Set(pet.Attack);
        TxtHP.Set(pet.HP);
        TxtPrice.Set($"+{pet.SellPrice:N0}");
        BtnSell.SetActive(!isDeployed);
        TxtDelNot.SetActive(isDeployed);
    }

    public void OnClickSellBtn() => UIManager.OpenUIWindow<AlertWindow>()?.InitData("txt_pet_sell_title", "txt_pet_sell_desc", Sell);

    /// <summary>It likes to be stroked.</summary>
    public void OnClickPet() => petCell!.ShowAniByName("joy");

    private void Sell()
    {
        // Closes whether or not the sale succeeds; a refused sale ends without a tip or a refresh.
        OnClickClose();
        if (!PetsManager.Instance.Sell(pet)) return;
        UIManager.ShowTipsFloat("txt_pet_sell_success");
        // The pets tab may not exist at this moment, and then nothing needs refreshing.
        HomeScenePetsTab.Instance?.Refresh();
    }
}
