namespace Game;

/// <summary>A small reward with its number, for windows that give something without being left.</summary>
public sealed class RewardIcon : Component
{
    private const float Interval = 0.2f, Stay = 0.4f, FadeTime = 0.2f;

    /// <summary>Half of the way between two that float side by side.</summary>
    private const float Aside = 0.8f;

    public Image Icon = null!;
    public Text TxtCount = null!;
    public SceneObject IconAdd = null!;

    /// <summary>Marks what is without limit for some time.</summary>
    public SceneObject IconLimit = null!;

    /// <param name="isHideAdd">No plus stands before it.</param>
    public void InitData(RewardCellData data, bool isHideAdd = true)
    {
        Icon.Sprite = RewardDataManager.Instance.GetIconByType(data.RewardType, data.Count);
        IconLimit.SetActive(data.IsTime);
        if (data.IsTime) TaskRewardIcon.ShowTime(TxtCount, data.Count);
        else TxtCount.Value = data.CountText;
        IconAdd.SetActive(!isHideAdd);
    }

    /// <summary>Lets what was just given rise from a place of the world, one after another. This icon is the model of all, and stays hidden.</summary>
    public Steps ShowGot(IReadOnlyList<RewardCellData> rewards, Vector2 place)
    {
        for (var i = 0; i < rewards.Count; i++)
        {
            var icon = Object.Copy();
            icon.SetActive(true);
            icon.Position = rewards.Count == 1 ? place : place + new Vector2(i % 2 == 0 ? -Aside : Aside, 0);
            icon.Get<RewardIcon>()!.InitData(rewards[i]);
            icon.Get<RewardIcon>()!.ShowFloatAni();
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get, nowPlay: true);
            yield return Interval;
        }
        yield return Stay;
    }

    /// <summary>Rises, fades and is gone.</summary>
    public void ShowFloatAni()
    {
        Object.PopFrom(0.3f, FadeTime);
        Object.MoveYTo(Object.Position.Y + 1, Stay + FadeTime);
        Object.GetOrAdd<FadeGroup>().FadeTo(0, FadeTime).Delay(Stay).OnComplete(() => Object.Destroy());
    }
}
