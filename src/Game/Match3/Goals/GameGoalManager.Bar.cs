namespace Game;

/// <summary>The bar of icons above the board.</summary>
public sealed partial class GameGoalManager
{
    private const string IconTemplate = "Scenes/Game/GoalObj";
    private const string FlyTemplate = "Scenes/Game/GoalFlyItems/GoalFlyItem";

    /// <summary>Design pixels from icon to icon, and the width for all of them.</summary>
    private const float IconDistance = 146, IconsWidth = 440;

    /// <summary>The full bar of a monster's life.</summary>
    private static readonly Vector2 PveBar = new(372, 55);

    public SceneObject GoalParent = null!;
    public Text TitleText = null!;

    /// <summary>In a fight the life of the monster takes the place of the icons.</summary>
    public SceneObject PveParent = null!;
    public PoppingNumber TxtPveHP = null!;
    public Image HeadPve = null!;
    public RectTransform BarPve = null!;

    /// <summary>The icons are where they stay; pieces may fly to them.</summary>
    public void SetGoalObjPoint()
    {
        foreach (var goal in goalObjs) goal.SetGoalVec();
    }

    /// <summary>Hides the icons, so that the coins of the win have the place to themselves.</summary>
    public void DisableGoal()
    {
        foreach (var goal in goalObjs)
            if (goal.GoalType != GoalType.Coin) goal.Object.PopAway(0.2f);
    }

    /// <summary>The counter of coins, which starts at a number when there was none.</summary>
    public GoalObj ChangeToCoin(int num)
    {
        if (GetGoalObj(GoalType.Coin) is { } there) return there;
        var goal = AddIcon(0, 1);
        goal.InitGoal(GoalType.Coin, num);
        goal.Object.LocalScale = Vector2.Zero;
        goal.Object.ScaleTo(1.2f, 0.2f);
        return goal;
    }

    public void ChangeTitle(string name, bool isAni)
    {
        TitleText.Key = name;
        if (!isAni) return;
        TitleText.Object.LocalScale = Vector2.Zero;
        TitleText.Object.ScaleTo(1, 0.2f);
    }

    /// <summary>Lets a collected piece fly to its goal.</summary>
    public void ShowGoalFlyTo(GoalObj goalObj, GoalData goalData)
    {
        goalObj.IncreaseFlyCount();
        var start = goalData.CenterItemObj.Object.Position;
        var end = goalObj.GetGoalVec();
        goalObj.IsFlyLeft = start.X > end.X;
        var flying = (GoalFlyObj)SceneObjectPool.GetPoolObject(FlyTemplate, GameManager.Instance.FXParent);
        flying.Object.Position = start;
        flying.Object.Name += $"-{goalObj.GoalType}";
        flying.Init(goalData, goalObj.GoalType);
        flying.SetFlyTo(end, goalObj.DecreaseFlyCount, goalObj.IsGoalCounter());
    }

    private GoalObj AddIcon(int index, int count)
    {
        var icon = Templates.Create(IconTemplate, GoalParent)!;
        var distance = Math.Min(IconDistance, IconsWidth / count);
        icon.Rect!.AnchoredPosition = new Vector2((index - (count - 1) / 2f) * distance, 0);
        icon.LocalScale = new Vector2(distance / IconDistance);
        return icon.Get<GoalObj>()!;
    }

    private void InitPve()
    {
        if (!LevelDataManage.Instance.CheckIsPVE()) return;
        GoalParent.SetActive(false);
        PveParent.SetActive(true);
        HeadPve.Sprite = Profile.GetUserHead(LevelDataManage.Instance.GetPveGoalType()!.ToLowerInvariant(), isSelf: false);
        ChangeTitle("txt_Monster1", false);
        RefreshPve();
    }

    private void RefreshPve()
    {
        if (!LevelDataManage.Instance.CheckIsPVE() || goalObjs.Count == 0) return;
        var left = goalObjs[0].CurrCount;
        BarPve.SetSize(PveBar with { X = PveBar.X * left / Math.Max(1, LevelDataManage.Instance.PveLife) });
        TxtPveHP.Number = left;
    }
}
