namespace Game;

/// <summary>The farmhouse, where the player lives.</summary>
public sealed class BuildHouseView : BuildBaseView
{
    protected override void OpenWindow() => UIManager.OpenUIWindow<UserProfileWindow>()?.InitData("");
}
