/*
 * Runs a nine by nine match-three board on its own, from the first drop to the player's swaps.
 * Created lays the floor and makes the pieces; Fill must be called afterwards to let them fall,
 * and until its Settle ends isBusy keeps touches out. Frame moves falling pieces, animates the
 * board and reads the finger. A swipe starts Swap, which hands over to Settle when something
 * matches, and Settle repeats FindMatches, Pop and Refill until no match is left. The array holds
 * where each piece belongs, while its node may still be on the way there.
 */
namespace Game;

/// <summary>
/// A small board that shows how the screen moves: pieces swap, three alike pop, the rest falls and new ones follow. It knows
/// no specials, obstacles or levels.
/// </summary>
public sealed class BoardDemo : Component
{
    /// <summary>
    /// Start must hold this many rows of this many letters, as Make indexes it by Side.
    /// </summary>
    private const int Side = 9;
    private const float Pitch = 1.14f;

    /// <summary>Where the floor ends and pieces come from.</summary>
    private const float UpperEdge = (Side + 0.5f) * Pitch;

    private const float SwapTime = 0.13f;
    private const float PopTime = 0.15f;
    private const float SwipeDistance = 0.5f;
    /// <summary>
    /// With these three values a piece starts at 5 units a second and reaches its top speed after
    /// 1.1 seconds.
    /// </summary>
    private const float FirstSpeed = 5;
    private const float Acceleration = 25;
    private const float TopSpeed = 32.5f;

    /// <summary>Seconds between two shines that wander over the board.</summary>
    private const float ShineEvery = 7;
    private const float ShineTime = 1.5f;

    /// <summary>
    /// Only these kinds form lines, and Refill draws from them, so a popped box comes back as a
    /// plain piece.
    /// </summary>
    private static readonly string[] Plain = ["Red", "Yellow", "Blue", "Green", "Pink"];

    /// <summary>The upper row first, each letter a kind.</summary>
    private static readonly string[] Start =
    [
        "GRYPBYRGP",
        "RYGYRPBPB",
        "YBGRBGYLG",
        "PPBYVRGYR",
        "GYPRGRPBY",
        "BGTPRBYGR",
        "YPRGYPRPG",
        "XXXGBYXXX",
        "XXXYRBXXX",
    ];

    /// <summary>
    /// A letter of Start without an entry here throws while the board is being built.
    /// </summary>
    private static readonly Dictionary<char, string> Kinds = new()
    {
        ['R'] = "Red", ['Y'] = "Yellow", ['B'] = "Blue", ['G'] = "Green", ['P'] = "Pink",
        ['X'] = "Box", ['L'] = "Lightball", ['V'] = "RocketV", ['T'] = "Tnt",
    };

    /// <summary>
    /// The first index is the row counted from the bottom, the second the column from the left.
    /// After Created no slot is empty, because popped pieces are reused.
    /// </summary>
    private readonly Piece[,] pieces = new Piece[Side, Side];
    /// <summary>
    /// Being a set, it holds a piece once even where two lines cross, so that piece pops and is
    /// refilled once.
    /// </summary>
    private readonly HashSet<Piece> matched = [];
    private Piece? held;
    private Vector2 heldAt;
    /// <summary>
    /// Starts true because the pieces wait above the board until Fill has run.
    /// </summary>
    private bool isBusy = true;
    private double nextShine;

    /// <summary>Shows the board, so it knows where a finger is.</summary>
    public Camera View { get; set; } = null!;

    public SceneObject CellParent = null!;
    public SceneObject ItemParent = null!;
    public SceneObject FXParent = null!;
    public SceneObject cellLight = null!;

    /// <summary>One piece: its node keeps the place on the board, its body does everything that is only show.</summary>
    private sealed class Piece(SceneObject node)
    {
        /// <summary>
        /// Falls and slides move Node, breathing scales Main and the other effects work on Body, so
        /// they can overlap without overwriting one another.
        /// </summary>
        public readonly SceneObject Node = node;
        public readonly SceneObject Main = node.FindDeep("mainParent")!;
        public readonly SceneObject Body = node.FindDeep("aniParent")!;
        public readonly SpriteRenderer Image = Part(node, "itemImg");
        public readonly SpriteRenderer Shadow = Part(node, "itemShadowImg");
        public readonly SpriteRenderer Shine = Part(node, "itemShineImg");
        public readonly SpriteRenderer Bright = Part(node, "itemBrightImg");
        public string Kind = "";
        public int Row;
        public int Column;
        public float Wait;
        public float Speed;
        public float FellFrom;
        public bool Falls;

        public bool IsPlain => Plain.Contains(Kind);
        /// <summary>
        /// A box is neither plain nor special: it does not breathe and cannot be swapped.
        /// </summary>
        public bool IsSpecial => !IsPlain && Kind != "Box";

        public void Become(string kind)
        {
            Kind = kind;
            Image.Sprite = Sprites.Find("Items-" + kind) ?? Sprites.Find("Goal_Item_" + kind);
            Shadow.Sprite = Sprites.Find($"Items-{kind}-shadow");
            Shine.Sprite = Sprites.Find($"Items-{kind}-shine");
            Bright.Sprite = Sprites.Find($"Items-{kind}-bright");
        }

        public void Order(int above = 0)
        {
            // Lower rows are drawn over higher ones: row 8, column 0 gets 100 and row 0, column 8
            // gets 188. With the largest lift of 60 and the bright layer the top is 249, still
            // within the 90 to 300 that the mask covers.
            var order = 100 + (Side - 1 - Row) * 10 + Column + above;
            Shadow.Order = order - 1;
            Image.Order = order;
            Shine.Order = Bright.Order = order + 1;
        }

        /// <summary>Ends whatever the body was showing.</summary>
        public void Calm()
        {
            // Tweens have to end before the reset, or they would go on changing the values set
            // here.
            Tween.Kill(Body);
            Body.LocalPosition = Vector2.Zero;
            Body.LocalScale = Vector2.One;
        }

        /// <summary>Pieces on their way in show only what has passed the upper edge.</summary>
        public void Cut(bool cut) =>
            Image.Mask = Shadow.Mask = Shine.Mask = Bright.Mask = cut ? MaskMode.Outside : MaskMode.None;

        private static SpriteRenderer Part(SceneObject node, string name) => node.FindDeep(name)!.Get<SpriteRenderer>()!;
    }

    /// <summary>The player swapped two pieces and something matched.</summary>
    public event Action? MoveMade;

    /// <summary>Is handed each piece that leaves the board: kind, picture and place in the world. True when it takes it.</summary>
    public Func<string, Sprite, Vector2, bool>? Collector { get; set; }

    /// <summary>Lets the first pieces drop in, column by column.</summary>
    public void Fill()
    {
        // Each piece starts 1.12 rows above the one below it, so the gaps close as they land. The
        // last column sets off after 0.48 seconds.
        for (var column = 0; column < Side; column++)
            for (var row = 0; row < Side; row++)
                DropIn(pieces[row, column], Side + row * 1.12f, column * 0.06f);
        Run(Settle());
    }

    protected override void Created()
    {
        for (var row = 0; row < Side; row++)
        {
            for (var column = 0; column < Side; column++)
            {
                LayFloor(row, column);
                pieces[row, column] = Make(row, column);
            }
        }
        // The shape spans heights from 10.83 to 32.49. The highest piece of Fill starts at about
        // 21.6, so it is hidden until it reaches the board.
        using var above = new SkiaSharp.SKPathBuilder();
        above.AddRect(new SkiaSharp.SKRect(-Side, UpperEdge, Side, UpperEdge * 3));
        var mask = Object.Add<SpriteMask>();
        (mask.FromOrder, mask.ToOrder, mask.Shape) = (90, 300, above.Detach());
    }

    protected override void Frame()
    {
        // Falling goes on while the board is busy, because Settle waits for it to bring the pieces
        // to rest.
        Fall();
        Breathe();
        Shine();
        if (!isBusy) Touch(Pointers.First);
    }

    // ---- The pieces

    private void LayFloor(int row, int column)
    {
        var cell = Templates.Create("Scenes/Game/CellItems/CellObj", CellParent)!;
        cell.LocalPosition = PlaceOf(row, column);
        cell.Get<SpriteRenderer>()!.Sprite = Sprites.Find((row + column) % 2 == 0 ? "game_underframe_1" : "game_underframe_2");
    }

    private Piece Make(int row, int column)
    {
        var piece = new Piece(Templates.Create("Scenes/Game/Items/ItemObj", ItemParent)!);
        // Start lists the top row first but row 0 is the bottom one, so row 0 reads Start[8].
        piece.Become(Kinds[Start[Side - 1 - row][column]]);
        piece.Node.LocalPosition = new Vector2(0, UpperEdge * 2);
        Put(piece, row, column);
        return piece;
    }

    /// <summary>
    /// Changes where the piece belongs, not where its node is; the caller has to slide it or let it
    /// fall. The slot it came from is not cleared, so the caller must fill that too.
    /// </summary>
    private void Put(Piece piece, int row, int column)
    {
        pieces[row, column] = piece;
        (piece.Row, piece.Column) = (row, column);
        piece.Node.Name = $"ItemObj-{row}_{column}";
        piece.Order();
    }

    /// <summary>
    /// Columns are centred on x 0: column 4 lies at 0, column 0 at -4.56. Row 0 lies at 1.14.
    /// </summary>
    private static Vector2 PlaceOf(int row, int column) => new((column + 0.5f - Side / 2f) * Pitch, (row + 1) * Pitch);

    private Piece? At(int row, int column) => row is >= 0 and < Side && column is >= 0 and < Side ? pieces[row, column] : null;

    // ---- Touch

    private void Touch(Pointer pointer)
    {
        var finger = View.ToWorld(pointer.Position);
        if (pointer is { WentDown: true, BeganOnInterface: false }) Hold(finger);
        if (held is null) return;
        var way = finger - heldAt;
        if (way.Length() >= SwipeDistance)
        {
            // The longer direction wins and a tie counts as up or down, so just one of the two
            // steps is not zero. The piece is copied out because LetGo sets held to null.
            var (piece, isSideways) = (held, MathF.Abs(way.X) > MathF.Abs(way.Y));
            LetGo();
            Swipe(piece, isSideways ? 0 : MathF.Sign(way.Y), isSideways ? MathF.Sign(way.X) : 0);
        }
        else if (!pointer.IsDown) LetGo();
    }

    private void Hold(Vector2 at)
    {
        // Reverses PlaceOf: local (0, 1.14) gives row 0, column 4. Floor turns a spot just left of
        // the board into column -1, which At rejects; a bare cast would make it column 0.
        var place = ItemParent.ToLocal(at) / Pitch;
        if (At((int)MathF.Round(place.Y - 1), (int)MathF.Floor(place.X + Side / 2f)) is not { } piece) return;
        (held, heldAt) = (piece, at);
        Audio.Play("Board/Common_tap_1");
        piece.Order(60);
        piece.Bright.FadeTo(0.75f, 0.08f);
        cellLight.LocalPosition = piece.Node.LocalPosition;
        cellLight.SetActive(true);
        Squash(piece.Body, new Vector2(1.16f, 0.9f), new Vector2(1.04f, 1.12f), 1.08f);
        Burst("Scenes/Game/GameFX/fx_touch", piece);
        foreach (var (row, column) in ((int, int)[])[(0, 1), (0, -1), (1, 0), (-1, 0)])
            if (At(piece.Row + row, piece.Column + column) is { } neighbour) Nod(neighbour, new Vector2(column, row));
    }

    private void LetGo()
    {
        if (held is null) return;
        held.Order();
        held.Bright.FadeTo(0, 0.12f);
        held.Calm();
        cellLight.SetActive(false);
        held = null;
    }

    private void Swipe(Piece piece, int up, int right)
    {
        // Beyond the edge At gives null, so swiping off the board is refused just like a swipe
        // that involves a box.
        if (At(piece.Row + up, piece.Column + right) is { Kind: not "Box" } other && piece.Kind != "Box") Run(Swap(piece, other));
        else Refuse(piece, new Vector2(right, up));
    }

    // ---- Rules of the demonstration

    private Steps Swap(Piece piece, Piece other)
    {
        isBusy = true;
        Audio.Play("Board/Item_Swipe");
        yield return Wait.For(Exchange(piece, other));
        // Exchange has already changed the array, so the test sees the new order. Without a match
        // a second Exchange restores it, and isBusy is cleared here because Settle, which
        // otherwise does that, does not run.
        if (FindMatches())
        {
            MoveMade?.Invoke();
            yield return Wait.For(Settle());
            yield break;
        }
        Audio.Play("Board/Wrong_Move");
        yield return Wait.For(Exchange(piece, other));
        isBusy = false;
    }

    private Tween Exchange(Piece piece, Piece other)
    {
        // Saved first, because the next Put overwrites the row and column of the piece.
        var (row, column) = (piece.Row, piece.Column);
        Put(piece, other.Row, other.Column);
        Put(other, row, column);
        // Must follow Put, which sets the usual order. The lift keeps this piece above the other
        // until its slide ends.
        piece.Order(50);
        Slide(other, 0.9f);
        return Slide(piece, 1.1f).OnComplete(() => piece.Order());
    }

    private static Tween Slide(Piece piece, float scale)
    {
        piece.Calm();
        new Sequence(piece.Body).Append(piece.Body.ScaleTo(scale, SwapTime / 2)).Append(piece.Body.ScaleTo(1, SwapTime / 2));
        return piece.Node.MoveLocalTo(PlaceOf(piece.Row, piece.Column), SwapTime).Ease(Ease.OutSine);
    }

    private static void Refuse(Piece piece, Vector2 way)
    {
        Audio.Play("Board/Impossible_Move");
        // The steps are measured from the place in the array, not from where the node is, so
        // repeated refusals cannot make the piece drift. The last step, 0, brings it home.
        var (node, body, rest) = (piece.Node, piece.Body, PlaceOf(piece.Row, piece.Column));
        Tween.Kill(node);
        piece.Calm();
        var moves = new Sequence(node);
        foreach (var part in (float[])[0.1f, -0.1f, 0.1f, 0]) moves.Append(node.MoveLocalTo(rest + way * part, 0.1f));
        var squash = new Sequence(body);
        foreach (var size in (float[])[0.8f, 1.1f, 1])
            squash.Append(body.ScaleTo(way.X != 0 ? new Vector2(1, size) : new Vector2(size, 1), 0.1f));
    }

    // Pops what matches and refills, until nothing moves any more.
    private Steps Settle()
    {
        isBusy = true;
        // After Fill the pieces are still falling here; after a swap they already rest and the
        // wait has nothing to do.
        yield return Wait.Until(IsAtRest);
        for (var cascade = 1; FindMatches(); cascade++)
        {
            Audio.Play("Board/Match_Explode" + Math.Min(cascade, 6), force: true);
            foreach (var piece in matched) Pop(piece);
            // Lets the animation of Pop run out, since Refill sends the same pieces back in from
            // above.
            yield return PopTime;
            Refill();
            yield return Wait.Until(IsAtRest);
        }
        isBusy = false;
    }

    private bool FindMatches()
    {
        matched.Clear();
        for (var row = 0; row < Side; row++)
        {
            for (var column = 0; column < Side; column++)
            {
                MatchFrom(row, column, 0, 1);
                MatchFrom(row, column, 1, 0);
            }
        }
        // A box goes with any match beside it.
        foreach (var piece in matched.ToArray())
            foreach (var (row, column) in ((int, int)[])[(0, 1), (0, -1), (1, 0), (-1, 0)])
                if (At(piece.Row + row, piece.Column + column) is { Kind: "Box" } box) matched.Add(box);
        // Boxes were added while walking over a copy, as a set must not grow during its own loop.
        // A box added this way does not take further boxes with it.
        return matched.Count > 0;
    }

    private void MatchFrom(int row, int column, int up, int right)
    {
        // Longer lines are made of overlapping threes: four alike in columns 2 to 5 are found from
        // 2 and from 3. Off the board the kind is null and equals no other, which ends the line.
        var first = pieces[row, column];
        if (!first.IsPlain || At(row + up, column + right)?.Kind != first.Kind || At(row + up * 2, column + right * 2)?.Kind != first.Kind) return;
        for (var i = 0; i < 3; i++) matched.Add(pieces[row + up * i, column + right * i]);
    }

    private void Pop(Piece piece)
    {
        Burst(piece.IsPlain ? "Scenes/Game/Items/MatchItem/FX/fx_item_explode_" + piece.Kind : "Scenes/Game/GameFX/fx_box_splinters", piece);
        piece.Calm();
        // A piece the collector takes vanishes at once; any other swells for 0.05 seconds and
        // shrinks for 0.1. DropIn later gives the body its size back.
        if (Collector?.Invoke(piece.Kind, piece.Image.Sprite!, piece.Node.Position) == true)
        {
            piece.Body.LocalScale = Vector2.Zero;
            return;
        }
        new Sequence(piece.Body)
            .Append(piece.Body.ScaleTo(1.15f, PopTime / 3))
            .Append(piece.Body.ScaleTo(0.01f, PopTime * 2 / 3).Ease(Ease.InQuad));
    }

    private void Refill()
    {
        for (var column = 0; column < Side; column++)
        {
            // Gathered before anything moves, because the loop below overwrites the slots of
            // popped pieces.
            var gone = Enumerable.Range(0, Side).Select(row => pieces[row, column]).Where(matched.Contains).ToList();
            // The lowest slot not yet given out. If rows 2 to 4 pop, row 5 moves to 2 and row 8 to
            // 5; the popped pieces then take rows 6 to 8 and drop in from rows 9 to 11.
            var free = 0;
            for (var row = 0; row < Side; row++)
            {
                var piece = pieces[row, column];
                if (matched.Contains(piece)) continue;
                if (free < row) StartFall(piece);
                Put(piece, free++, column);
            }
            for (var i = 0; i < gone.Count; i++)
            {
                gone[i].Become(Dice.Pick(Plain));
                Put(gone[i], free++, column);
                DropIn(gone[i], Side + i, 0);
            }
        }
    }

    // ---- Falling

    private void DropIn(Piece piece, float fromRow, float wait)
    {
        // Uses the piece's column, so Put has to come first.
        piece.Calm();
        piece.Node.LocalPosition = PlaceOf(0, piece.Column) with { Y = (fromRow + 1) * Pitch };
        piece.Wait = wait;
        piece.Cut(true);
        StartFall(piece);
    }

    private static void StartFall(Piece piece)
    {
        piece.Falls = true;
        piece.Speed = FirstSpeed;
        piece.FellFrom = piece.Node.LocalPosition.Y;
    }

    private void Fall()
    {
        foreach (var piece in pieces)
        {
            if (!piece.Falls || (piece.Wait -= Clock.Delta) > 0) continue;
            piece.Speed = MathF.Min(TopSpeed, piece.Speed + Acceleration * Clock.Delta);
            var rest = PlaceOf(piece.Row, piece.Column);
            var y = piece.Node.LocalPosition.Y - piece.Speed * Clock.Delta;
            // In row 8 the top of a resting piece just meets the edge at 10.83, so this test may
            // not fire there and Land lifts the cut as well.
            if (y + Pitch / 2 < UpperEdge) piece.Cut(false);
            piece.Node.LocalPosition = rest with { Y = MathF.Max(rest.Y, y) };
            if (y <= rest.Y) Land(piece);
        }
    }

    private void Land(Piece piece)
    {
        piece.Falls = false;
        piece.Cut(false);
        // One row of fall gives about 0.022, and from 3.6 rows on the limit of 0.08 holds. Fall
        // has already set the node to its resting place.
        var depth = MathF.Min((piece.FellFrom - piece.Node.LocalPosition.Y) / Pitch / Side * 0.2f, 0.08f);
        var body = piece.Body;
        new Sequence(body)
            .Append(body.MoveLocalYTo(-depth, 0.05f))
            .Append(body.MoveLocalYTo(depth / 2, 0.1f))
            .Append(body.MoveLocalYTo(0, 0.05f));
        Squash(body, new Vector2(1 + depth, 1 - depth * 1.4f), new Vector2(1 - depth / 2, 1 + depth / 2), 1);
        // A piece that lands while the one below it still falls makes no sound.
        if (piece.Row == 0 || !pieces[piece.Row - 1, piece.Column].Falls) Audio.Play("Board/Fall_Cross1", 0.5f);
    }

    private bool IsAtRest()
    {
        // Pieces whose wait is still running count as falling too, so Settle does not look for
        // matches too early.
        foreach (var piece in pieces)
            if (piece.Falls) return false;
        return true;
    }

    // ---- Show

    private static void Squash(SceneObject body, Vector2 first, Vector2 second, float last) => new Sequence(body)
        .Append(body.ScaleTo(first, 0.06f))
        .Append(body.ScaleTo(second, 0.09f))
        .Append(body.ScaleTo(last, 0.08f));

    private static void Nod(Piece piece, Vector2 away)
    {
        var body = piece.Body;
        new Sequence(body)
            .Append(body.MoveLocalTo(away * 0.07f, 0.07f).Ease(Ease.OutQuad))
            .Append(body.MoveLocalTo(Vector2.Zero, 0.22f).Ease(Ease.OutBack));
    }

    private void Burst(string effect, Piece piece)
    {
        // The local position is copied as it is, so FXParent has to lie where ItemParent does for
        // the effect to meet the piece.
        var shown = Templates.Create(effect, FXParent)!;
        shown.LocalPosition = piece.Node.LocalPosition;
        shown.Destroy(1);
    }

    private void Breathe()
    {
        foreach (var piece in pieces)
        {
            if (!piece.IsSpecial) continue;
            // One breath takes 1.6 seconds, and each column is 0.13 of a breath ahead of the one
            // to its left.
            var wave = (float)Math.Sin((Clock.Now / 1.6 + piece.Column * 0.13) * Math.Tau);
            piece.Main.LocalScale = new Vector2(1 + wave * 0.025f, 1 - wave * 0.025f);
        }
    }

    // A narrow band of light that runs from the lower left to the upper right.
    private void Shine()
    {
        // The start keeps moving ahead while the board is busy, so a new band comes 3.5 seconds
        // after it settles.
        if (isBusy) nextShine = Clock.Now + ShineEvery / 2;
        var time = (float)(Clock.Now - nextShine);
        if (time < 0) return;
        if (time > ShineTime) nextShine = Clock.Now + ShineEvery;
        // The front runs from -2 to 20 while row plus column spans 0 to 16, and light reaches
        // about two steps, so the band enters and leaves softly. The first frame past ShineTime
        // still runs the loop, which sets the shine of all pieces to 0.
        var front = time / ShineTime * (Side * 2 + 4) - 2;
        foreach (var piece in pieces)
        {
            var distance = MathF.Abs(piece.Row + piece.Column - front);
            piece.Shine.Alpha = MathF.Max(0, 0.45f - distance * 0.22f);
        }
    }
}
