using static Content.Pictures.Phone;

namespace Content;

/// <summary>
/// A game on the toy phone: a finger leads a bee through a garden. The bee must not touch the plants below, nor what hangs down from above.
/// </summary>
/// <remarks>
/// The garden is a row of blocks, which slide past in random order. <see cref="PhoneJukeObstacles"/> runs the game. All lengths are in
/// pixels, and positions count from the middle of the screen.
/// </remarks>
public static class BeeGame
{
    public static readonly PhoneTask Task = new("bee_game", Pictures.Ui.AppDodge, Build) { Order = 22, IsAdvertised = true };

    // Sorting orders. The three layers of the background have 0 to 2.
    private const int OBSTACLE_ORDER = 3;
    private const int BEE_ORDER = 4;

    private const float BLOCK_WIDTH = 640;
    private const float FIRST_BLOCK_X = -170; // further left than the middle, so that the card with the play button doesn't hide the bee
    private const float BEE_X = FIRST_BLOCK_X - 240; // near the left end of the first block

    // Obstacles hang from the upper edge of the screen, or stand at the lower one. The shapes must be declared before the blocks.
    private static readonly ObstacleShape _vine = new(StemHalfWidth: 12, HeadHalfWidth: 26, HeadHeight: 52);
    private static readonly ObstacleShape _hive = new(StemHalfWidth: 4, HeadHalfWidth: 52, HeadHeight: 104);
    private static readonly ObstacleShape _lantern = new(StemHalfWidth: 4, HeadHalfWidth: 48, HeadHeight: 92);
    private static readonly ObstacleShape _mushroom = new(StemHalfWidth: 18, HeadHalfWidth: 66, HeadHeight: 54);
    private static readonly ObstacleShape _pots = new(StemHalfWidth: 36, HeadHalfWidth: 30, HeadHeight: 50);
    private static readonly ObstacleShape _cactus = new(StemHalfWidth: 30, HeadHalfWidth: 26, HeadHeight: 30);
    private static readonly ObstacleShape _tulip = new(StemHalfWidth: 6, HeadHalfWidth: 36, HeadHeight: 80);

    // The obstacles that are drawn on the picture of each block. If a picture changes, its row must too: the numbers are those of the
    // drawing, first the distance of the obstacle from the block's left edge, and then its length from the edge of the screen.
    private static readonly (Picture Picture, Obstacle[] Obstacles)[] _blocks =
    [
        (DodgeBlock1, [Hanging(_vine, 170, 330), Standing(_mushroom, 460, 300)]),
        (DodgeBlock2, [Standing(_pots, 120, 350), Hanging(_hive, 330, 260), Standing(_pots, 540, 280)]),
        (DodgeBlock3, [Hanging(_vine, 140, 250), Standing(_tulip, 140, 230), Hanging(_vine, 430, 210), Standing(_tulip, 430, 290)]),
        (DodgeBlock4, [Standing(_mushroom, 180, 380), Hanging(_lantern, 470, 400)]),
        (DodgeBlock5, [Hanging(_hive, 120, 340), Standing(_cactus, 320, 330), Hanging(_hive, 530, 280)]),
        (DodgeBlock6, [Standing(_tulip, 90, 300), Hanging(_lantern, 250, 300), Standing(_mushroom, 410, 320), Hanging(_vine, 560, 270)]),
        (DodgeBlock7, [Hanging(_lantern, 160, 230), Standing(_cactus, 160, 250), Standing(_pots, 480, 400)]),
        (DodgeBlock8, [Hanging(_vine, 110, 400), Standing(_tulip, 330, 360), Hanging(_hive, 540, 380)]),
    ];

    private static readonly Asset<AnimatorController> _flying = Animating.Define("Bee", () => new AnimationClip("Flying") { Loops = true }
        .Angle("Wing 1", (0, -8), (0.07f, 14), (0.14f, -8)).Angle("Wing 2", (0, 16), (0.07f, -8), (0.14f, 16))
        .Y("Bee", (0, -0.03f), (0.6f, 0.03f), (1.2f, -0.03f)));

    private static void Build(Piece root)
    {
        (PhoneJukeObstacles game, Piece field) = root.AddPhoneGame<PhoneJukeObstacles>(DodgeStart, DodgeEnd, Sounds.PhoneGame.BeeMusic);
        AddBackground(field);
        Piece row = field.AddPivot("Way", FIRST_BLOCK_X);
        game.startingObstacleBlock = AddBlock(row, DodgeBlockStart, []);
        game.obstacleBlocks = [game.startingObstacleBlock, .. _blocks.Select(block => AddBlock(row, block.Picture, block.Obstacles))];
        game.gamePlayDuration = 120; // seconds
        game.blockXLocalPositionLimit = -13; // units: a block that is further left can't be seen, even in the widest window
        game.character = AddBee(field).Transform;
    }

    private static void AddBackground(Piece field)
    {
        const float HALF_WIDTH = 920; // fills the widest window

        Picture[] tiles = [DodgeSky, DodgeHills, DodgeMeadow]; // back to front
        foreach ((int order, Picture tile) in tiles.Index())
        {
            Piece layer = field.AddGroup(tile.Value.Name);
            layer.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder = order;
            layer.AddTileStrip(tile, 0, width: 2 * HALF_WIDTH, left: -HALF_WIDTH);
        }
    }

    /// <summary>Adds a block of the garden. The game puts the blocks side by side.</summary>
    private static PhoneJukeObstaclesObstacleBlock AddBlock(Piece row, Picture picture, Obstacle[] obstacles)
    {
        Piece block = row.Put(picture).WithSortingOrder(OBSTACLE_ORDER);
        foreach (Obstacle obstacle in obstacles) obstacle.AddTo(block);
        return block.Add<PhoneJukeObstaclesObstacleBlock>();
    }

    private static Piece AddBee(Piece field)
    {
        const float GRIP_SIZE = 210; // much larger than the bee, so that small fingers get hold of it easily
        const float BODY_RADIUS = 30; // smaller than the picture: the wings may touch obstacles

        // This object takes the finger. Its layer keeps it from touching obstacles; only the body below does.
        Piece bee = field.AddGroup("Bee", BEE_X);
        bee.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder = BEE_ORDER;
        bee.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        BoxCollider2D grip = bee.Add<BoxCollider2D>();
        grip.IsTrigger = true;
        grip.Size = new Vector2(Board.Units(GRIP_SIZE));
        bee.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        bee.Add<PhoneJukeObstaclesCharacter>();

        Piece body = bee.AddPivot("Body");
        CircleCollider2D skin = body.Add<CircleCollider2D>();
        skin.IsTrigger = true;
        skin.Radius = Board.Units(BODY_RADIUS);
        body.Put(BeeWing, -4, -26).Named("Wing 1").WithSortingOrder(0);
        body.Put(BeeWing, -14, -26).Named("Wing 2").WithSortingOrder(1);
        SpriteRenderer look = body.Put(Bee).Named("Bee").WithSortingOrder(2).Renderer;
        body.Add<Animator>().Controller = _flying;

        // While the bee touches an obstacle, it looks dizzy.
        TriggerEvents.Module touchedObstacles = bee.Add<TriggerEvents>().AddVisitors();
        ActionAudioControl bump = bee.AddSoundPlayer(Sounds.PhoneGame.Bump);
        touchedObstacles.enterEvents.WireSet(() => look.Sprite, BeeDizzy.Value).Wire(bump.Execute);
        touchedObstacles.exitEvents.WireSet(() => look.Sprite, Bee.Value);
        return bee;
    }

    /// <param name="x">Distance from the left edge of the block.</param>
    /// <param name="length">How far the obstacle reaches down from the upper edge of the screen.</param>
    private static Obstacle Hanging(ObstacleShape shape, float x, float length) => new(shape, x, length, SignOfY: -1);

    /// <param name="x">Distance from the left edge of the block.</param>
    /// <param name="length">How far the obstacle reaches up from the lower edge of the screen.</param>
    private static Obstacle Standing(ObstacleShape shape, float x, float length) => new(shape, x, length, SignOfY: 1);

    /// <summary>An obstacle's shape: a narrow stem that begins at the edge of the screen, and a wider head at its end.</summary>
    private sealed record ObstacleShape(float StemHalfWidth, float HeadHalfWidth, float HeadHeight);

    /// <param name="X">Distance from the left edge of the block.</param>
    /// <param name="Length">How far the obstacle reaches into the screen.</param>
    /// <param name="SignOfY">-1 at the upper edge of the screen, 1 at the lower one.</param>
    private sealed record Obstacle(ObstacleShape Shape, float X, float Length, int SignOfY)
    {
        private const float SCREEN_EDGE = Board.HEIGHT / 2;
        private const float OVERHANG = 80; // the stem goes on outside the screen, so that the bee can't slip past its end

        /// <summary>Adds the two boxes that the bee must not touch.</summary>
        public void AddTo(Piece block)
        {
            // Distances from the middle of the screen.
            float tip = SCREEN_EDGE - Length;
            float neck = tip + Shape.HeadHeight;
            AddBox(block, Shape.HeadHalfWidth, tip, neck);
            AddBox(block, Shape.StemHalfWidth, neck, SCREEN_EDGE + OVERHANG);
        }

        /// <param name="from">Distance of the nearer end from the middle of the screen.</param>
        /// <param name="to">Distance of the other end from the middle of the screen.</param>
        private void AddBox(Piece block, float halfWidth, float from, float to)
        {
            Rect area = Board.Box(X - BLOCK_WIDTH / 2, SignOfY * (from + to) / 2, 2 * halfWidth, to - from);
            BoxCollider2D box = block.Add<BoxCollider2D>();
            box.IsTrigger = true;
            box.Offset = area.Center;
            box.Size = area.Size;
        }
    }
}
