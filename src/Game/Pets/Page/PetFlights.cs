namespace Game;

/// <summary>Lets pets run to the sites that they have already.</summary>
internal sealed class PetFlights(HomeScenePetsTab tab)
{
    /// <summary>Units a second.</summary>
    private const float Speed = 20;

    private const float Shortest = 0.3f, Longest = 0.7f;

    /// <param name="from">A place of the world.</param>
    /// <param name="isNew">It has just come out of its egg.</param>
    public void Show(PetObj pet, Vector2 from, PetSiteCell cell, bool isNew)
    {
        if (!cell.IsAwaiting) return;
        var to = cell.PetParent.Position;
        var runner = PetCellView.Show(pet, tab.FxParent, to.X < from.X ? -cell.ScaleOf(pet) : cell.ScaleOf(pet));
        runner.ShowAniByName(PetCellView.RunAni);
        runner.Object.Position = from;
        if (isNew) runner.Object.PopFrom(0.1f, 0.3f);
        runner.Object.MoveTo(to, Math.Clamp(Vector2.Distance(from, to) / Speed, Shortest, Longest)).OnComplete(() =>
        {
            runner.Object.Destroy();
            cell.Arrive(isNew);
        });
    }

    /// <summary>Everybody is where they belong. Who looks at the page next sees it.</summary>
    public void CallOff()
    {
        StaticFuns.DestroyAllSceneObj(tab.FxParent);
        foreach (var cell in tab.Cells) cell.IsAwaiting = false;
    }
}
