namespace Game;

/// <summary>Fits a scene's camera to the shape of the window, and sets its own object, the board, to where there is room for it.</summary>
public sealed class Resolution : Component
{
    /// <summary>Half the height of the view for which scenes are laid out.</summary>
    private const float DesignSize = Screen.DesignHeight / Screen.PixelsPerUnit / 2;

    /// <summary>Units of the width that the board takes.</summary>
    private const float DevWidth = Screen.DesignWidth / Screen.PixelsPerUnit;

    /// <summary>Units by which the board's frame may reach over the edges.</summary>
    private const float Margin = 0.3f;

    /// <summary>A window of the design's shape is up to a pixel slimmer than it.</summary>
    private const float Tolerance = 0.03f;

    public Camera Camera = null!;

    /// <summary>What has to stay in the middle of the view when the board moves.</summary>
    public SceneObject? TutorialMaskTrs;

    /// <summary>The window is slimmer than the design: its width decides what is in view, and there is room above and below.</summary>
    public bool IsHeight { get; private set; }

    /// <param name="setPosition">Whether the board moves as well.</param>
    public void InitScale(bool setPosition)
    {
        var aspect = Screen.Size.X / Screen.Size.Y;
        IsHeight = DesignSize * 2 * aspect < DevWidth - Tolerance;
        Camera.Size = (IsHeight ? DevWidth / (2 * aspect) : 0.9f * DevWidth) - Margin;
        if (setPosition)
        {
            var halfBoard = DataManage.GridHeight * DataManage.GridVectorSize / 2;
            // In a fight the board hangs down from its place.
            var place = LevelDataManage.Instance.CheckIsPVE() ? halfBoard + (IsHeight ? 0.82f : 0.42f) : -halfBoard - (IsHeight ? 1.38f : 1.78f);
            Object.Position = Object.Position with { Y = place };
        }
        if (TutorialMaskTrs is not null) TutorialMaskTrs.LocalPosition = new Vector2(0, -GetPosY());
    }

    /// <summary>How high in the world the board stands.</summary>
    public float GetPosY() => Object.Position.Y;
}
