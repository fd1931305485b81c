using System.Numerics;

namespace Gallery;

/// <summary>All pets at all their levels, and one of each kind in all that it can do.</summary>
internal static class PetPictures
{
    private const int Across = 210, Down = 270;

    private static readonly string[] Ways = [PetCellView.IdleAni, PetCellView.RunAni, PetCellView.AttackAni, "hit", "joy", "spin", "sleep"];

    public static IEnumerable<Picture> All() =>
    [
        new("pets-levels", static data => Pictures.Alone("UI/LoadingSmall", data), new Moment("", static robot =>
        {
            Show(robot, 8, static (view, level) => { });
            robot.Run(0.4f);
        })) { Size = (1700, 1500) },
        new("pets-ways", static data => Pictures.Alone("UI/LoadingSmall", data), [new("-1", static robot =>
        {
            Show(robot, Ways.Length, static (view, way) => view.ShowAniByName(Ways[way]));
            robot.Run(0.1f);
        }), .. Enumerable.Range(2, 5).Select(static number => Moment.After(0.1f, $"-{number}"))]) { Size = (1700, 1500) },
    ];

    private static void Show(Robot robot, int columns, Action<PetCellView, int> prepare)
    {
        robot.Run(0.1f);
        var sign = robot.Find("LoadingSmall")!;
        var parent = sign.Parent!;
        sign.SetActive(false);
        foreach (var (row, kind) in PetsListRow.Rows.Index())
            for (var column = 0; column < columns; column++)
            {
                var view = PetCellView.Show(kind.ID, columns == kind.LevelMax ? column + 1 : 3 + row % 5, parent);
                view.Object.Rect!.AnchoredPosition = new Vector2((column - (columns - 1) / 2f) * Across, (1.6f - row) * Down);
                prepare(view, column);
            }
    }
}
