using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// Three jigsaw puzzles on one board. A key that a child puts into a post makes the chest hand out a piece of its picture, and a hand shows
/// where the piece belongs. When all pieces are in place, a pair of doors opens. Behind the doors is a bubble full of surprises.
/// </summary>
/// <remarks>
/// Two components on the board do this:
/// <list type="number">
/// <item>When a key is put into the post, <see cref="CorvelleSecondPuzzleKeys"/> moves a piece of its picture from the stack into the
/// chest.</item>
/// <item>When the piece is let go on the board, <see cref="CorvelleSecondPuzzleGame"/> moves it into its place if that is near, and
/// otherwise sends it back to the chest. After the last piece, it opens the doors.</item>
/// </list>
/// </remarks>
public static class ChestPuzzles
{
    private const int PIECES = 4; // of each picture, in two rows
    private const float HALF_PIECE = 37; // pixels
    private const float PICTURE_SPACING = 172; // pixels
    private const float PICTURES_Y = -106; // pixels
    private const float STACK_SPACING = 94; // pixels

    // Where everything is, in pixels from the foot of the chest.
    private const float BOARD_X = 126;
    private const float BOARD_Y = -374;
    private const float STACKS_X = -14;
    private const float STACKS_Y = -214;
    private const float DOORS_X = 286;
    private const float POST_X = 150;
    private const float POST_Y = 124;
    private const float MIDDLE_KEY_X = DOORS_X; // the keys lie on the floor before the doors
    private const float KEYS_Y = 126;

    private const float KEY_SPACING = 52; // pixels
    private const float SECONDS_IN_KEYHOLE = 0.9f;

    private static readonly Asset<SocketTag> _pieceTag = SocketTagValues.DefineTag("PUZZLE_PIECE");
    private static readonly Asset<SocketTag> _keyTag = SocketTagValues.DefineTag("PUZZLE_KEY");

    // The first word is the name of the picture in CorvelleSecondPuzzleGame and CorvelleSecondPuzzleKeys. They look for it in the names of
    // pieces and keys.
    private static readonly Jigsaw _sea = new("Tobrin", KeySea, [PuzzleSea1, PuzzleSea2, PuzzleSea3, PuzzleSea4]);
    private static readonly Jigsaw _forest = new("Corvelle", KeyForest, [PuzzleForest1, PuzzleForest2, PuzzleForest3, PuzzleForest4]);
    private static readonly Jigsaw _space = new("Vessaly", KeySpace, [PuzzleSpace1, PuzzleSpace2, PuzzleSpace3, PuzzleSpace4]);

    private static readonly Jigsaw[] _jigsaws = [_sea, _forest, _space];

    /// <summary>Adds the chest by the middle of its foot. All else takes up 430 pixels to its right.</summary>
    public static void AddChestPuzzle(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Puzzle board", x + BOARD_X, y + BOARD_Y).Layers(PuzzleBoard);
        CorvelleSecondPuzzleGame game = board.AddPuzzleGame();
        (Socket seaPieces, Socket forestPieces, Socket spacePieces) = room.AddStacks(x + STACKS_X, y + STACKS_Y);
        (game.leftCharacterDoor, game.rightCharacterDoor, game.teleporter) = room.AddSecretDoors(x + DOORS_X, y);
        Holder chest = room.AddChest(x, y);
        game.chestSocket = chest.Socket;
        game.hand = room.AddPointingHand(chest, game.places);

        CorvelleSecondPuzzleKeys keyhole = board.Add<CorvelleSecondPuzzleKeys>();
        keyhole.tobrinPuzzles = seaPieces;
        keyhole.corvellePuzzles = forestPieces;
        keyhole.vessalyPuzzles = spacePieces;
        keyhole.chestSocket = chest.Socket;
        keyhole.puzzleGame = game;
        Toy[] keys = room.AddKeys(x + MIDDLE_KEY_X, y + KEYS_Y);
        keyhole.keySocket = room.AddKeyPost(x + POST_X, y + POST_Y, keys);
    }

    /// <summary>Adds what the board does by itself: it takes the pieces, and shows the whole picture at the end.</summary>
    private static CorvelleSecondPuzzleGame AddPuzzleGame(this Piece board)
    {
        CorvelleSecondPuzzleGame game = board.Add<CorvelleSecondPuzzleGame>();
        game.places.AddRange(board.AddPlaces(_sea, -PICTURE_SPACING));
        game.places.AddRange(board.AddPlaces(_forest, 0));
        game.places.AddRange(board.AddPlaces(_space, PICTURE_SPACING));
        game.puzzleSocket = new Holder(board.AddGroup("Pieces"), Board.Box(0, -102, width: 544, height: 204), _pieceTag)
            .Snapping(Snap.None, Snap.None).WithoutPreview().Capacity(SocketBase.UNLIMITED).ReceivesWithSound(Sounds.Handling.Snap).Socket;
        game.doneWallpaper = board.Put(PuzzleDone).Tinted(Color.White.WithAlpha(0)).Renderer;
        game.puzzlePower = Puff.Sparkles.AddTo(board.AddGroup("Puff"));
        board.WobblesWhenPressed(Sounds.Tap.Wood);
        return game;
    }

    /// <summary>Adds a place for each piece of a picture.</summary>
    /// <param name="x">The middle of the picture.</param>
    private static CorvelleSecondPuzzleGame.TargetWithName[] AddPlaces(this Piece board, Jigsaw jigsaw, float x)
    {
        var places = new CorvelleSecondPuzzleGame.TargetWithName[PIECES];
        for (int i = 0; i < PIECES; i++)
        {
            bool isOnTheRight = i % 2 == 1;
            bool isBelow = i >= 2;
            float placeX = x + (isOnTheRight ? HALF_PIECE : -HALF_PIECE);
            float placeY = PICTURES_Y + (isBelow ? HALF_PIECE : -HALF_PIECE);
            places[i] = new() { placeName = jigsaw.PieceName(i), targetPlace = board.AddPivot("Place", placeX, placeY).Transform };
        }
        return places;
    }

    /// <summary>Adds a rack with a stack of pieces for each picture. Only a key gets a piece out of it.</summary>
    private static (Socket Sea, Socket Forest, Socket Space) AddStacks(this Stage room, float x, float y)
    {
        Piece rack = room.AddGroup("Puzzle stacks", x, y).Layers(StacksBack);
        Socket sea = rack.AddStack(_sea, -STACK_SPACING);
        Socket forest = rack.AddStack(_forest, 0);
        Socket space = rack.AddStack(_space, STACK_SPACING);
        rack.Layers(StacksFront).WobblesWhenPressed(Sounds.Tap.Rattle);
        return (sea, forest, space);
    }

    private static Socket AddStack(this Piece rack, Jigsaw jigsaw, float x)
    {
        Holder stack = new Holder(rack.AddGroup("Stack", x, -66), Board.Box(0, 0, width: 80, height: 80), _pieceTag)
            .Capacity(SocketBase.UNLIMITED).ClosedToFingers();
        stack.Socket.disableElements = true; // fingers can't take the pieces out
        for (int i = 0; i < PIECES; i++)
        {
            Toy piece = stack.AddToy(Toy.FromPicture(jigsaw.Pieces[i], Stuff.Wood)).Named(jigsaw.PieceName(i)).FitsInto(_pieceTag);
            piece.KeptOutOf(SocketTagValues.CONTAINER_BAG).ReturnsHome().ComesBackAfter(seconds: 2);
        }
        return stack.Socket;
    }

    /// <summary>Adds the chest, which is open while a piece is in it.</summary>
    private static Holder AddChest(this Stage room, float x, float y)
    {
        Piece chest = room.AddFurniture("Puzzle chest", x, y, shadowRadius: 100);
        Piece back = chest.Put(ChestOpenBack);
        Holder inside = new Holder(chest.AddGroup("Inside", 0, -110), Board.Box(0, 20, width: 180, height: 180), _pieceTag)
            .WithoutPreview();
        Piece front = chest.Put(ChestOpenFront);
        Piece closed = chest.Put(ChestClosed);
        closed.Pressed().Wobbles().Sounds(Sounds.Door.Locked)
            .Puffs(Puff.Sparkles, MIDDLE_KEY_X, KEYS_Y - 20); // above the keys, to show what opens the chest
        Switch open = chest.AddSwitch().Shows(back).Shows(front).Hides(closed);
        open.PlaysDoorSounds(DoorSounds.Lid).TurnedOn.Puffs(Puff.Sparkles, 0, -110);
        front.WobblesWhenPressed(Sounds.Tap.Wood);
        return inside.TurnsOnWhileFull(open);
    }

    /// <summary>Adds the key of each picture, in the order of the pictures.</summary>
    /// <param name="x">The x of the key in the middle.</param>
    private static Toy[] AddKeys(this Stage room, float x, float y) =>
    [
        room.AddKey(_sea, x - KEY_SPACING, y),
        room.AddKey(_forest, x, y - 4), // a little further back than the others
        room.AddKey(_space, x + KEY_SPACING, y),
    ];

    private static Toy AddKey(this Stage room, Jigsaw jigsaw, float x, float y)
    {
        Toy key = room.AddToy(Toy.FromPicture(jigsaw.Key, Stuff.LightMetal), x, y)
            .Named($"{jigsaw.Name} key").SoundsWhenTapped(Sounds.Magic.Sparkle);
        key.When(key.Events.respawned).Puffs(Puff.Sparkles, 0, -40);
        return key.FitsInto(_keyTag).KeptOutOf(SocketTagValues.CONTAINER_BAG).ReturnsHome();
    }

    /// <summary>Adds the post with the keyhole. Each key stays in it for a moment, and is then back where it lay at first.</summary>
    /// <param name="keys">The key of each picture, in the order of the pictures.</param>
    private static Socket AddKeyPost(this Stage room, float x, float y, Toy[] keys)
    {
        Piece post = room.AddFurniture("Key post", x, y, shadowRadius: 40);
        Piece glow = post.Put(KeyPostGlow).IgnoredByFingers();
        post.Layers(KeyPost).WobblesWhenPressed(Sounds.Tap.Wood);
        Rect zone = Board.Box(-97, -45, width: 304, height: 220); // so large that a key which is let go on the chest finds its way, too
        Holder keyhole = new Holder(post.AddGroup("Keyhole", 0, -146), zone, _keyTag).ReceivesWithSound(Sounds.Door.Unlock);
        keyhole.Snapping(Snap.PivotToSocket, Snap.AlignToSocket);
        keyhole.Socket.receiveData.percentY = 0.4f; // the share of the key that is below the keyhole

        ActionConditions release = keyhole.Add<ActionConditions>();
        keyhole.Socket.SendReceiveRemoveTarget.WireCall(key => release.SetTarget(key));
        foreach ((Jigsaw jigsaw, Toy key) in _jigsaws.Zip(keys))
        {
            // A saved event calls one given object, and not whichever key is in the keyhole. So each key has a case of its own.
            Draggable thing = key.Draggable;
            release.AddCase(When.SocketCount.OfSource.Above(0) & jigsaw.IsNamed).executeEvents
                .WireCall(() => thing.DestroyMe()).WireCall(() => thing.TryToRespawn(force: true)); // sends the key back to its first spot
        }
        keyhole.Received.After(SECONDS_IN_KEYHOLE).Does(release.Execute);
        return keyhole.ShowsWhileHeldOver(glow).Socket;
    }

    /// <summary>
    /// Adds a hand that points to the place of the piece in the chest. The hand grows there when the chest gets the piece, and waves until
    /// <see cref="CorvelleSecondPuzzleGame"/> lets it shrink again, because the piece is in its place.
    /// </summary>
    /// <returns>The action that lets the hand grow, and shrink on a revert.</returns>
    private static ActionTransform AddPointingHand(
        this Stage room, Holder chest, List<CorvelleSecondPuzzleGame.TargetWithName> places)
    {
        Piece pointer = room.AddGroup("Pointer").IgnoredByFingers();
        Piece hand = pointer.Put(Pictures.Ui.HandPoint).Scaled(0.6f);
        chest.Aims(pointer, places);

        ActionTransform growing = Motions.Grow(pointer, factor: 1, seconds: 0.35f);
        growing.SetRevertScaleValue(0);
        pointer.Scaled(0); // until the chest gets its first piece

        Switch waving = pointer.AddSwitch().Rocks(hand, degrees: 14, seconds: 0.4f);
        chest.Received.TurnsOn(waving).Does(growing.Execute);
        pointer.WhenRevertEnded(growing.m_transform).TurnsOff(waving);
        return growing;
    }

    /// <summary>Moves the pointer to the place of each piece that the chest gets.</summary>
    private static void Aims(this Holder chest, Piece pointer, List<CorvelleSecondPuzzleGame.TargetWithName> places)
    {
        ActionConditions aim = chest.Add<ActionConditions>();
        chest.Socket.SendReceiveRemoveTarget.WireCall(piece => aim.SetTarget(piece));
        foreach (Jigsaw jigsaw in _jigsaws)
        {
            for (int i = 0; i < PIECES; i++)
            {
                string pieceName = jigsaw.PieceName(i);
                Vector3 place = places.Find(each => each.placeName == pieceName)!.targetPlace.Position;
                aim.AddCase(jigsaw.IsPiece(i)).executeEvents.WireSet(() => pointer.Transform.Position, place);
            }
        }
        chest.Received.Does(aim.Execute);
    }

    /// <summary>One of the puzzles.</summary>
    /// <param name="Name">A word in the names of its key and of its pieces.</param>
    private sealed record Jigsaw(string Name, Picture Key, Picture[] Pieces)
    {
        /// <summary>Asks whether a key or a piece belongs to this puzzle.</summary>
        public RawConditions.Block IsNamed => When.Name.Has(Name);

        public string PieceName(int i) => $"{Name} piece {i + 1}";

        /// <summary>
        /// Asks whether a thing is this piece of the puzzle. There are fewer than ten pieces, so one digit tells them apart.
        /// </summary>
        public RawConditions.Block IsPiece(int i) => IsNamed & When.Name.Has($"{i + 1}");
    }
}
