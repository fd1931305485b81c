/*
 * Runs the presentation as one sequence on the map, each step waiting for the one before it. The
 * home page's controls are hidden meanwhile and come back once the old scale is restored. Without
 * a map, or a view for the building, it stops after the move to town and hides nothing.
 */
namespace Game;

/// <summary>Presents a farm building that was just bought: the map glides there, the rubbish leaves in a cloud of dust, and the house pops up.</summary>
public static class FarmBuildShow
{
    private const float DustTime = 1, CleanEvery = 0.15f;

    private static readonly Vector2 DustPlace = new(0, 0.8f);

    public static void ShowFarmBuildAni(string id)
    {
        HomeSceneBottom.GoToTown();
        if (GameMapManager.Instance is not { } map || map.FindGood<BuildBaseView>(view => view.BuildingID == id) is not { } view) return;
        HomeScene.Instance?.HideUI();
        map.Run(Present(map, view));
    }

    private static Steps Present(GameMapManager map, BuildBaseView view)
    {
        // The scale is noted before the map moves, to be restored at the end.
        var (place, scale) = (map.PointOf(view.Object), map.Object.LocalScale.X);
        yield return Wait.For(map.SetMapLookAt(place, []));

        var clutter = map.Goods.OfType<FarmGoodView>().Where(good => good.GoodIsShow && good.BuildingGroupID == view.GoodID).ToList();
        if (clutter.Count > 0) AudioPlayManager.PlaySFX2D(AudioKey.Map_fx_clean);
        // ConvertAll starts them all at once, each with its own value: ShowID 4 passes 0.6. The
        // loop then waits until the last has finished.
        foreach (var leaving in clutter.ConvertAll(good => map.Run(good.CleanGood(good.ShowID * CleanEvery)))) yield return Wait.For(leaving);

        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Building);
        map.ShowFx("Map/Fx/fx_scene_clean", view.Object.Position + DustPlace);
        yield return DustTime / 2;
        yield return Wait.For(map.Run(view.ShowBuildAni()));
        yield return DustTime;
        yield return Wait.For(map.SetMapScale(place, scale));
        HomeScene.Instance?.ShowUI();
        // Built is announced only when windows can show again.
        yield return Wait.Until(HomeScene.CheckIsCanShowWindow);
        GlobalEvent.DispatchEvent(DoEventsKey.Built, view.BuildingID);
    }
}
