namespace Game;

/// <summary>Says what a lesson lets the player do. No level has a lesson yet, so everything is allowed and nothing is free.</summary>
public sealed class GameTutorialManage : Singleton<GameTutorialManage>
{
    public bool IsTutorialing => false;

    public TutorialType NowTutorialType => TutorialType.None;

    public bool IsCanMove(Point point) => true;

    public bool IsCanTap(Point point) => true;

    /// <summary>The player has done what the step asks for.</summary>
    /// <param name="isEnd">The player wants no more of it.</param>
    public void TutorialNextStep(bool isEnd) { }

    public BoosterType GetOpenBoosterType() => BoosterType.None;

    /// <summary>Uses that the lesson gives away.</summary>
    public int GetBoosterFreeCount(BoosterType type) => 0;

    public void DelFreeBoosterCount(BoosterType type) { }
}
