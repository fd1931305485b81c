namespace Game;

/// <summary>Plays the comings and goings of windows, and says when one is over. What comes next ends what still runs.</summary>
public static class UIAnimManager
{
    public static void StartEnterAnim(UIWindowBase window, Action<UIWindowBase>? callback = null)
    {
        window.Reach(UIEvent.OnStartEnterAnim);
        window.Show();
        Play(window, window.EnterAnim, UIEvent.OnCompleteEnterAnim, UIWindowBase.WindowStatus.Open, callback);
    }

    public static void StartExitAnim(UIWindowBase window, Action<UIWindowBase> callback)
    {
        window.Reach(UIEvent.OnStartExitAnim);
        Play(window, window.ExitAnim, UIEvent.OnCompleteExitAnim, UIWindowBase.WindowStatus.Close, callback);
    }

    public static void StartPauseAnim(UIWindowBase window)
    {
        window.Reach(UIEvent.OnStartPauseAnim);
        Play(window, window.PauseAnim, UIEvent.OnCompletePauseAnim, UIWindowBase.WindowStatus.Pause, null);
    }

    /// <summary>Ends what runs without calling anyone.</summary>
    public static void Stop(UIWindowBase window)
    {
        window.Passage?.Stop();
        window.Passage = null;
        window.PassageNumber++;
    }

    // An animation that fails or is stopped counts as over: a window must never stay half closed.
    private static void Play(UIWindowBase window, Func<Steps> animation, UIEvent end, UIWindowBase.WindowStatus statusAfter, Action<UIWindowBase>? callback)
    {
        Stop(window);
        var number = window.PassageNumber;
        var passage = window.Run(animation());
        // Its first step may already have led to the next passage.
        if (number != window.PassageNumber)
        {
            passage.Stop();
            return;
        }
        if (passage.IsDone)
        {
            Complete();
            return;
        }
        window.Passage = passage;
        UIManager.Instance.Run(CompleteAfter(passage));

        Steps CompleteAfter(Routine running)
        {
            yield return Wait.For(running);
            if (number == window.PassageNumber) Complete();
        }

        void Complete()
        {
            window.Passage = null;
            window.Reach(end);
            if (number != window.PassageNumber) return;
            window.Status = statusAfter;
            callback?.Invoke(window);
        }
    }
}
