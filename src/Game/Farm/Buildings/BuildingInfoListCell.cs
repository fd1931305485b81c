namespace Game;

/// <summary>A level of a building: what it brings, and whether it is reached.</summary>
public sealed class BuildingInfoListCell : Component
{
    public Text TxtLevel = null!, TxtFaster = null!;
    public SceneObject LockView = null!, UnlockView = null!;

    public void InitData(int level, bool isUnlock)
    {
        TxtLevel.Set(level);
        TxtFaster.SetKey("txt_building_level_faster", level * BuildingGoodObj.FasterPerLevel);
        SetIsUnlock(isUnlock);
    }

    private void SetIsUnlock(bool isUnlock)
    {
        LockView.SetActive(!isUnlock);
        UnlockView.SetActive(isUnlock);
    }
}
