namespace Soak;

/// <summary>From wherever the player is at home, the back key leads to the town. Only what asks something, or is being handed over, takes a tap.</summary>
internal sealed class WayHome(Computer computer, StrayFinger finger, Diary diary)
{
    /// <summary>Tries, one a second. A long fight or a long talk takes half as many.</summary>
    private const int Patience = 120;

    private static readonly Vector2 Middle = new(540, 960);

    /// <summary>False when a level has come between, or the way is barred.</summary>
    public bool Go()
    {
        for (var tries = 0; tries < Patience; tries++)
        {
            if (computer.Stage.HasEnded || !Sight.IsAtHome) return false;
            if (Sight.IsTown) return true;
            Try();
            computer.Robot.Run(tries < 4 ? 0.4f : 1);
        }
        diary.Troubles.Add($"the back key doesn't lead home from {Sight.Name}");
        return false;
    }

    private void Try()
    {
        if (Sight.Window is not { } window)
        {
            if (Pointers.At(Middle) == HomeScene.Instance!.MaskImage.Object) computer.Robot.Tap(Middle);
            else finger.GoBack();
        }
        else if (window is QuestionWindow) finger.TapButton();
        else if (window.IsCanCloseByBackKey()) finger.GoBack();
        else if (window.Object.FindDeep("btnClose") is { IsActive: true } close && finger.Reaches(close)) finger.Tap(close);
        else finger.GoOn();
    }
}
