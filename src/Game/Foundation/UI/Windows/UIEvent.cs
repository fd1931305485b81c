namespace Game;

/// <summary>The steps in the life of a window, of which <see cref="UISystemEvent"/> tells.</summary>
public enum UIEvent
{
    OnOpen,
    OnClose,
    OnHide,
    OnShow,
    OnInit,
    OnDestroy,
    OnRefresh,
    OnStartEnterAnim,
    OnCompleteEnterAnim,
    OnStartExitAnim,
    OnCompleteExitAnim,
    OnStartPauseAnim,
    OnCompletePauseAnim,
}
