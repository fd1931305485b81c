namespace Game;

/// <summary>Says what a lesson lets the player do. No level has a lesson yet, so everything is allowed.</summary>
public sealed class GameTutorialManage : Singleton<GameTutorialManage>
{
    public bool isTutorialing => false;

    public bool IsCanMove(Point point) => true;

    public bool IsCanTap(Point point) => true;
}
