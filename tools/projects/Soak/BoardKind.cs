using ContentBuilder;

namespace Soak;

/// <summary>A kind of obstacle, and the room that one of it takes. Kinds that the game learns later are here by themselves.</summary>
internal sealed record BoardKind(string Key, PieceShape Shape, int Most)
{
    public static BoardKind[] All() =>
    [
        .. from row in ItemsRow.Rows
           where row.ItemType is { } type && ItemMgr.Instance.CreateItem(type) is not (null or MatchItem or SpecialItem or MonsterItem)
           let kind = PieceKind.Of(row.Key) ?? new PieceKind()
           select new BoardKind(row.Key, kind.Shape, kind.Most),
    ];

    /// <summary>How many its goal counts for one of it. Coins are asked for in levels of their own only, and hats by the pink pieces that they throw.</summary>
    public static int Units(string key) => key is "Coin" or "Hat" ? 0 : PieceKind.Of(key)?.Units ?? 0;

    /// <summary>Rows and columns of its smallest piece.</summary>
    public (int Rows, int Cols) Size => Shape switch
    {
        PieceShape.Square => (2, 2),
        PieceShape.Block => (3, 3),
        PieceShape.Line or PieceShape.Pair => (1, 2),
        _ => (1, 1),
    };

    /// <summary>As <see cref="Game.Tests.LevelText"/> writes it, with as many layers, or pieces to collect.</summary>
    public string With(int number) => Shape == PieceShape.Pair ? $"{Key} {number}" : number > 1 ? $"{Key} {number - 1}" : Key;
}
