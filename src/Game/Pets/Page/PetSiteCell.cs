namespace Game;

/// <summary>A site on the page of the pets, with who is there.</summary>
public sealed class PetSiteCell : Component
{
    private const float StandScale = 0.94f, BasketScale = 0.82f;

    /// <summary>What a basket has above it, up to the level of the pet behind.</summary>
    private const float BasketRoom = 195;

    /// <summary>How much a stand or basket grows under a pet that could be put there.</summary>
    private const float Aimed = 1.08f;

    private PetObj? shown;
    private PetCellView? petAni;

    /// <summary>It has been shown once as it is.</summary>
    private bool isKnown;

    public SceneObject PetParent = null!, LockView = null!, InfoView = null!, Ring = null!;
    public Text TxtLevel = null!, TxtPrice = null!;

    /// <summary>Only stands tell what their pet can do, and only a basket is for sale.</summary>
    public Text? TxtFire, TxtHP;

    public SceneObject? AddView, Bed;

    /// <summary>Pets go out from here.</summary>
    public bool IsDeploy { get; set; }

    public int Index { get; set; }

    public PetPlace Place => new(IsDeploy, Index);

    /// <summary>Baskets are bought one after another.</summary>
    public bool IsForSale => !IsDeploy && Index == PetsManager.PetSiteOpenCount.Value + 1;

    /// <summary>A pet is on its way here; until then nobody is seen.</summary>
    public bool IsAwaiting { get; internal set; }

    /// <summary>The size at which this pet has room here.</summary>
    public float ScaleOf(PetObj pet) => IsDeploy ? StandScale : Math.Min(BasketScale, BasketRoom / PetCellView.HeightAt(pet.Level));

    /// <summary>Shows what is true now.</summary>
    public void InitData()
    {
        var pets = PetsManager.Instance;
        var isOpen = pets.IsOpen(Place);
        var isForSale = IsForSale;
        if (isKnown)
        {
            LockView.ShowSoftly(!isOpen && !isForSale);
            AddView?.ShowSoftly(isForSale);
        }
        else
        {
            LockView.SetActive(!isOpen && !isForSale);
            AddView?.SetActive(isForSale);
        }
        Bed?.SetActive(isOpen || isForSale);
        if (IsDeploy) TxtPrice.SetKey("txt_level", pets.LevelOfDeploy(Index));
        else if (!isOpen) TxtPrice.Set(PetsManager.GetPetSiteOpenPriceByIndex(Index));
        SetPetData(IsAwaiting ? null : pets[Place]);
        isKnown = true;
    }

    /// <summary>Hides the pet until it arrives.</summary>
    public void Await()
    {
        IsAwaiting = true;
        SetPetData(null);
    }

    /// <summary>Whoever was awaited is here.</summary>
    /// <param name="isNew">It is glad, and everybody sees it.</param>
    public void Arrive(bool isNew = false)
    {
        IsAwaiting = false;
        InitData();
        if (isNew) petAni?.ShowAniByName("joy");
    }

    /// <summary>Two have become one.</summary>
    public void ShowMerged()
    {
        ShowFx("HomeUI/Pets/FX/fx_pet_up", 1.4f);
        Arrive(isNew: true);
        petAni!.Object.PopFrom(0.5f, 0.35f);
        Tween.Kill(TxtLevel.Object);
        TxtLevel.Object.PopFrom(2.2f, 0.5f);
    }

    public void ShowUnlockFx()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Slot_Unlocked);
        ShowFx("HomeUI/Pets/fx_pet_platform_unlock", 1);
    }

    public void SetIsAimedAt(bool isAimedAt) => Object.ScaleTo(isAimedAt ? Aimed : 1, 0.1f);

    public void ShowDragColor(bool drag) => petAni?.ShowDragColor(drag);

    private void ShowFx(string path, float seconds) => SceneObjectPool.DestroyPoolObject(SceneObjectPool.GetPoolObject(path, PetParent), seconds);

    private void SetPetData(PetObj? pet)
    {
        InfoView.SetActive(pet is not null);
        TxtFire?.Set(pet?.Attack ?? 0);
        TxtHP?.Set(pet?.HP ?? 0);
        if (shown?.LogicID == pet?.LogicID) return;
        shown = pet;
        petAni?.Object.Destroy();
        petAni = pet is null ? null : PetCellView.Show(pet, PetParent, ScaleOf(pet));
        if (pet is not null) TxtLevel.Follow(() => PetTexts.LevelOf(pet));
    }
}
