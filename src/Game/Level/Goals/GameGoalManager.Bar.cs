namespace Game;

/// <summary>The bar of icons above the board.</summary>
public sealed partial class GameGoalManager
{
    private const string IconTemplate = "Scenes/Game/GoalObj";
    private const string FlyTemplate = "Scenes/Game/GoalFlyItems/GoalFlyItem";

    /// <summary>Design pixels from icon to icon, and the width for all of them.</summary>
    private const float IconDistance = 146, IconsWidth = 440;

    /// <summary>The full bar of a monster's life.</summary>
    private static readonly Vector2 PveBar = new(400, 55);

    public SceneObject goalParent = null!;
    public Text titleText = null!;

    /// <summary>In a fight the life of the monster takes the place of the icons.</summary>
    public SceneObject pveParent = null!;
    public PoppingNumber txtPveHP = null!;
    public Image headPve = null!;
    public RectTransform barPve = null!;

    /// <summary>The icons are where they stay; pieces may fly to them.</summary>
    public void SetGoalObjPoint()
    {
        foreach (var goal in goalObjs) goal.SetGoalVec();
    }

    /// <summary>Hides the icons, so that the coins of the win have the place to themselves.</summary>
    public void DisableGoal()
    {
        foreach (var goal in goalObjs)
            if (goal.goalType != GoalType.Coin) goal.Object.SetActive(false);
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
        titleText.Key = name;
        if (!isAni) return;
        titleText.Object.LocalScale = Vector2.Zero;
        titleText.Object.ScaleTo(1, 0.2f);
    }

    /// <summary>Lets a collected piece fly to its goal.</summary>
    public void ShowGoalFlyTo(GoalObj goalObj, GoalData goalData)
    {
        goalObj.IncreaseFlyCount();
        var start = goalData.centerItemObj.Object.Position;
        var end = goalObj.GetGoalVec();
        goalObj.isFlyLeft = start.X > end.X;
        var flying = (GoalFlyObj)SceneObjectPool.GetPoolObject(FlyTemplate, GameManager.Instance.FXParent);
        flying.Object.Position = start;
        flying.Object.Name += $"-{goalObj.goalType}";
        flying.Init(goalData, goalObj.goalType);
        flying.SetFlyTo(end, goalObj.DecreaseFlyCount, goalObj.IsGoalCounter());
    }

    private GoalObj AddIcon(int index, int count)
    {
        var icon = Templates.Create(IconTemplate, goalParent)!;
        var distance = Math.Min(IconDistance, IconsWidth / count);
        icon.Rect!.AnchoredPosition = new Vector2((index - (count - 1) / 2f) * distance, 0);
        icon.LocalScale = new Vector2(distance / IconDistance);
        return icon.Get<GoalObj>()!;
    }

    private void InitPve()
    {
        if (!LevelDataManage.Instance.CheckIsPVE()) return;
        goalParent.SetActive(false);
        pveParent.SetActive(true);
        headPve.Sprite = Profile.GetUserHead(LevelDataManage.Instance.GetPveGoalType()!.ToLowerInvariant(), isSelf: false);
        ChangeTitle("txt_Monster1", false);
        RefreshPve();
    }

    private void RefreshPve()
    {
        if (!LevelDataManage.Instance.CheckIsPVE() || goalObjs.Count == 0) return;
        var left = goalObjs[0].currCount;
        barPve.SetSize(PveBar with { X = PveBar.X * left / Math.Max(1, LevelDataManage.Instance.pveLife) });
        txtPveHP.Number = left;
    }
}
