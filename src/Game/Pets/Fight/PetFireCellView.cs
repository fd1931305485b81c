namespace Game;

/// <summary>
/// A pet in the ring. While it fights, a bar tells what it has left: the green part will outlast the next blow, the orange one won't.
/// </summary>
public sealed class PetFireCellView : Component
{
    public const string Template = "UI/PetFireWindow/Cell";

    /// <summary>Between the head of a pet and the middle of what is told above it.</summary>
    private const float InfoRise = 28;

    private const float InfoTime = 0.2f;

    private const float HurtRise = 100, HurtTime = 0.5f, HurtFade = 0.35f;

    private PetObj pet = null!;
    private PetCellView view = null!;
    private int hp;
    private Vector2 hurtAt;

    public SceneObject PetParent = null!, InfoView = null!;
    public Text TxtLevel = null!, TxtFire = null!, TxtHP = null!, TxtHurt = null!;
    public Image Safe = null!, Endangered = null!;

    /// <param name="isMine">Those of the player look to the right.</param>
    public void InitData(PetObj pet, bool isMine)
    {
        (this.pet, hp) = (pet, pet.HP);
        view = PetCellView.Show(pet, PetParent, isMine ? 1 : -1);
        TxtLevel.Value = PetTexts.LevelOf(pet);
        TxtFire.Set(pet.Attack);
        hurtAt = TxtHurt.Object.LocalPosition * new Vector2(isMine ? -1 : 1, 1);
        TxtHurt.Object.SetActive(false);
        InfoView.SetActive(false);
    }

    /// <summary>Tells above its head what it has left, as high as above the one that it faces.</summary>
    public void ShowInfo(PetObj other)
    {
        var head = PetCellView.HeightAt(Math.Max(pet.Level, other.Level));
        InfoView.MoveLocalTo(PetParent.LocalPosition + new Vector2(0, head + InfoRise), InfoView.ActiveSelf ? InfoTime : 0);
        InfoView.ShowSoftly(true);
    }

    public void HideInfo() => InfoView.ShowSoftly(false);

    public void SetPetPlayAni(string name) => view.ShowAniByName(name);

    /// <param name="attack">Of the one that it faces.</param>
    public void Face(int attack)
    {
        TxtHP.Set(hp);
        Endangered.Amount = (float)hp / pet.HP;
        Safe.Amount = Math.Max(0, (float)(hp - attack) / pet.HP);
    }

    /// <param name="left">The hit points that it has afterwards.</param>
    public void SetPetHurt(int left, int attack)
    {
        var damage = hp - left;
        hp = left;
        Face(attack);
        view.ShowPetHurtFx();
        if (hp == 0) return;
        SetPetPlayAni("hit");
        ShowDamage(damage);
    }

    private void ShowDamage(int damage)
    {
        TxtHurt.Set($"-{damage:N0}");
        TxtHurt.Object.SetActive(true);
        TxtHurt.Object.LocalPosition = hurtAt;
        Tween.Kill(TxtHurt);
        TxtHurt.Alpha = 1;
        TxtHurt.Object.PopFrom(0.4f, 0.2f);
        TxtHurt.Object.MoveLocalTo(hurtAt + new Vector2(0, HurtRise), HurtTime).Ease(Ease.OutQuad);
        TxtHurt.FadeTo(0, HurtFade).Delay(HurtTime);
    }
}
