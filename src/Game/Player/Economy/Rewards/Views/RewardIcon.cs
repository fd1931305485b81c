namespace Game;

/// <summary>A small reward that floats away after it was seen.</summary>
public sealed class RewardIcon : Component
{
    public Image icon = null!;
    public Text txtCount = null!;
    public SceneObject iconAdd = null!;

    /// <summary>Stands in the place of the count for a reward without limit.</summary>
    public SceneObject iconLimit = null!;

    public void InitData(RewardCellData data, bool isHideAdd)
    {
        icon.Sprite = RewardDataManager.Instance.GetIconByType(data.rewardType, 0);
        txtCount.Object.SetActive(!data.isTime);
        txtCount.Value = $"x{data.count}";
        iconLimit.SetActive(data.isTime);
        iconAdd.SetActive(!isHideAdd);
    }

    public void ShowFloatAni()
    {
        Object.GetOrAdd<FadeGroup>().FadeTo(0, 0.2f).Delay(0.4f);
        Object.MoveYTo(Object.Position.Y + 1, 0.6f).Ease(Ease.Linear).OnComplete(() => Object.Destroy());
    }
}
