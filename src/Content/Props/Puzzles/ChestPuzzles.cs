using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// Three pictures on one board. A key in the post makes the chest hand out a piece of its picture. When all are in place, two
/// doors open, and behind them waits a bubble full of surprises.
/// </summary>
public static class ChestPuzzles
{
    private const int PIECES = 4;
    private const float HALF_PIECE = 37; // pixels
    private const float PICTURE_WIDTH = 172; // pixels
    private const float PICTURE_MIDDLE = -106; // pixels
    private const float STACK_WIDTH = 94; // pixels
    // From the chest's foot.
    private const float KEYS_X = 286;
    private const float KEYS_Y = 126;
    private const float KEY_STAYS = 0.9f; // seconds

    private static readonly Asset<SocketTag> _piece = SocketTagValues.DefineTag("PUZZLE_PIECE");
    private static readonly Asset<SocketTag> _key = SocketTagValues.DefineTag("PUZZLE_KEY");

    // From left to right, by the words that keys and pieces are known by.
    private static readonly Theme[] _themes =
    [
        new("Tobrin", KeySea, [PuzzleSea1, PuzzleSea2, PuzzleSea3, PuzzleSea4]),
        new("Corvelle", KeyForest, [PuzzleForest1, PuzzleForest2, PuzzleForest3, PuzzleForest4]),
        new("Vessaly", KeySpace, [PuzzleSpace1, PuzzleSpace2, PuzzleSpace3, PuzzleSpace4]),
    ];

    /// <param name="x">The middle of the chest; all else lies to its right, up to 430 pixels.</param>
    /// <param name="y">Where chest and doors stand.</param>
    public static void AddChestPuzzle(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Puzzle board", x + 126, y - 374).Layers(PuzzleBoard);
        CorvelleSecondPuzzleGame game = board.Add<CorvelleSecondPuzzleGame>();
        game.places = [.. _themes.Index().SelectMany(theme => board.AddPlaces(theme.Item, theme.Index))];
        game.puzzleSocket = new Holder(board.Thing("Pieces"), Board.Box(0, -102, 544, 204), _piece)
            .Snapping(Snap.None, Snap.None).WithoutPreview().Capacity(SocketBase.UNLIMITED).Sounding(Sounds.Handle.Snap).Socket;
        game.doneWallpaper = board.Put(PuzzleDone).Tinted(Color.White.WithAlpha(0)).Renderer;
        game.puzzlePower = Puff.Sparkles.AddTo(board.Thing("Puff"));
        board.Answers(Sounds.Tap.Wood);

        Socket[] stacks = room.AddStacks(x - 14, y - 214);
        (game.leftCharacterDoor, game.rightCharacterDoor, game.teleporter) = room.AddSecretDoors(x + 286, y);
        Holder chest = room.AddChest(x, y);
        game.chestSocket = chest.Socket;
        game.hand = room.AddPointer(chest, game.places);

        CorvelleSecondPuzzleKeys keys = board.Add<CorvelleSecondPuzzleKeys>();
        keys.tobrinPuzzles = stacks[0];
        keys.corvellePuzzles = stacks[1];
        keys.vessalyPuzzles = stacks[2];
        keys.chestSocket = chest.Socket;
        keys.puzzleGame = game;
        keys.keySocket = room.AddKeyPost(x + 150, y + 124,
            [.. _themes.Index().Select(theme =>
                room.AddKey(theme.Item, x + KEYS_X + 52 * (theme.Index - 1), y + KEYS_Y - 4 * (theme.Index % 2)))]);
    }

    private static IEnumerable<CorvelleSecondPuzzleGame.TargetWithName> AddPlaces(this Piece board, Theme theme, int column) =>
        Enumerable.Range(0, PIECES).Select(i => new CorvelleSecondPuzzleGame.TargetWithName
        {
            placeName = theme.PieceName(i),
            targetPlace = board.Joint(
                "Place", PICTURE_WIDTH * (column - 1) + HALF_PIECE * (i % 2 * 2 - 1), PICTURE_MIDDLE + HALF_PIECE * (i / 2 * 2 - 1))
                .Transform,
        });

    // Only a key gets at the pieces in them.
    private static Socket[] AddStacks(this Stage room, float x, float y)
    {
        Piece stacks = room.Thing("Puzzle stacks", x, y).Layers(StacksBack);
        Socket[] all = [.. _themes.Index().Select(theme => AddStack(theme.Item, theme.Index).Socket)];
        stacks.Layers(StacksFront).Answers(Sounds.Tap.Rattle);
        return all;

        Holder AddStack(Theme theme, int column)
        {
            Holder stack = new Holder(stacks.Thing("Stack", STACK_WIDTH * (column - 1), -66), Board.Box(0, 0, 80, 80), _piece)
                .Capacity(SocketBase.UNLIMITED).ClosedToFingers();
            stack.Socket.disableElements = true;
            foreach ((int i, Picture picture) in theme.Pieces.Index())
            {
                Toy piece = stack.Take(Toy.Loose(picture, Stuff.Wood)).Named(theme.PieceName(i)).Tagged(_piece);
                piece.Untagged(SocketTagValues.CONTAINER_BAG).StaysInItsPlace().GrowsBackAfter(2);
            }
            return stack;
        }
    }

    private static Holder AddChest(this Stage room, float x, float y)
    {
        Piece chest = room.Stand("Puzzle chest", x, y, shadow: 100);
        Piece back = chest.Put(ChestOpenBack);
        Holder inside = new Holder(chest.Thing("Inside", 0, -110), Board.Box(0, 20, 180, 180), _piece).WithoutPreview();
        Piece front = chest.Put(ChestOpenFront);
        Piece closed = chest.Put(ChestClosed);
        closed.Pressed().Wobbles().Sounds(Sounds.Door.Locked).Puffs(Puff.Sparkles, KEYS_X, KEYS_Y - 20);
        Switch open = chest.Switch().Shows(back).Shows(front).Hides(closed);
        open.Clatters(DoorSounds.Lid).TurnedOn.Puffs(Puff.Sparkles, 0, -110);
        front.Answers(Sounds.Tap.Wood);
        return inside.TurnsOnWhileFull(open);
    }

    private static Toy AddKey(this Stage room, Theme theme, float x, float y)
    {
        Toy key = room.Take(Toy.Loose(theme.Key, Stuff.LightMetal), x, y).Named($"{theme.Name} key").Says(Sounds.Magic.Sparkle);
        key.When(key.Events.respawned).Puffs(Puff.Sparkles, 0, -40);
        return key.Tagged(_key).Untagged(SocketTagValues.CONTAINER_BAG).StaysInItsPlace();
    }

    private static Socket AddKeyPost(this Stage room, float x, float y, Toy[] keys)
    {
        Piece post = room.Stand("Key post", x, y, shadow: 40);
        Piece glow = post.Put(KeyPostGlow).IgnoredByFingers();
        post.Layers(KeyPost).Answers(Sounds.Tap.Wood);
        Holder hole = new Holder(post.Thing("Keyhole", 0, -146), Board.Box(-97, -45, 304, 220), _key) // so far that the chest is in it
            .Sounding(Sounds.Door.Unlock);
        hole.Snapping(Snap.PivotToSocket, Snap.AlignToSocket).Socket.receiveData.percentY = 0.4f;

        // Each hops back to where it lay, ready for the next piece.
        ActionConditions release = hole.Add<ActionConditions>();
        hole.Socket.SendReceiveRemoveTarget.WireCall(key => release.SetTarget(key));
        foreach (Toy key in keys)
        {
            Draggable toy = key.Draggable;
            release.AddCase(When.SocketCount.OfSource.Above(0) & When.Name.Has(key.GameObject.Name.Split(' ')[0])).executeEvents
                .WireCall(() => toy.DestroyMe()).WireCall(() => toy.TryToRespawn(force: true));
        }
        hole.Received.After(KEY_STAYS).Does(release.Execute);
        return hole.Glows(glow).Socket;
    }

    /// <summary>Adds a hand that shows a child where the piece from the chest belongs, until it is there.</summary>
    private static ActionTransform AddPointer(
        this Stage room, Holder chest, IEnumerable<CorvelleSecondPuzzleGame.TargetWithName> places)
    {
        Piece pointer = room.Thing("Pointer").IgnoredByFingers();
        Piece hand = pointer.Put(Pictures.Ui.HandPoint).Scaled(0.6f);
        ActionConditions aim = chest.Add<ActionConditions>();
        chest.Socket.SendReceiveRemoveTarget.WireCall(piece => aim.SetTarget(piece));
        foreach (CorvelleSecondPuzzleGame.TargetWithName place in places)
        {
            string[] words = place.placeName.Split(' ');
            aim.AddCase(When.Name.Has(words[0]) & When.Name.Has(words[^1])).executeEvents
                .WireSet(() => pointer.Transform.Position, place.targetPlace.Position);
        }
        chest.Received.Does(aim.Execute);

        ActionTransform showing = Motions.Grow(pointer, 1, seconds: 0.35f);
        showing.SetRevertScaleValue(0);
        pointer.Scaled(0);

        Switch waving = pointer.Switch().Rocks(hand, degrees: 14, seconds: 0.4f);
        chest.Received.TurnsOn(waving).Does(showing.Execute);
        (showing.m_transform.RevertEnded ??= new()).Wire(waving.State.Revert);
        return showing;
    }

    /// <param name="Name">Contained in those of its key and its pieces.</param>
    private sealed record Theme(string Name, Picture Key, Picture[] Pieces)
    {
        public string PieceName(int i) => $"{Name} piece {i + 1}";
    }
}
