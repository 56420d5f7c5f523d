using static Content.Pictures.Phone;

namespace Content;

/// <summary>The finger leads a bee through a garden, between what grows there and what hangs from above.</summary>
public static class BeeGame
{
    public static readonly PhoneTask Task = new("bee_game", Pictures.Ui.AppDodge, Build) { Order = 22, IsAdvertised = true };

    // Back to front.
    private const int OBSTACLES = 3;
    private const int BEE = 4;
    private const float VIEW = 920; // pixels to either side, in the widest window
    private const float EDGE = 384; // pixels from the middle of the screen
    private const float BLOCK = 640; // pixels wide
    private const float WAY_BEGINS = -170; // the middle of the free stretch: the bee is seen beside the card that begins a game
    private const float BEE_SIZE = 30; // pixels from its middle: its wings may touch
    private const float GRIP = 210; // pixels: a small finger takes hold beside it, too
    private const float OUT_OF_VIEW = 80; // pixels that obstacles reach beyond the screen

    private static readonly Asset<AnimatorController> _flying = Animating.Define("Bee", () => new AnimationClip("Flying") { Loops = true }
        .Angle("Wing 1", (0, -8), (0.07f, 14), (0.14f, -8)).Angle("Wing 2", (0, 16), (0.07f, -8), (0.14f, 16))
        .Y("Bee", (0, -0.03f), (0.6f, 0.03f), (1.2f, -0.03f)));

    // What is drawn on each picture: where, and how far it reaches from its edge of the screen, in pixels.
    private static readonly (Picture Picture, Obstacle[] Obstacles)[] _blocks =
    [
        (DodgeBlock1, [Hanging(Vine, 170, 330), Standing(Mushroom, 460, 300)]),
        (DodgeBlock2, [Standing(Pots, 120, 350), Hanging(Hive, 330, 260), Standing(Pots, 540, 280)]),
        (DodgeBlock3, [Hanging(Vine, 140, 250), Standing(Tulip, 140, 230), Hanging(Vine, 430, 210), Standing(Tulip, 430, 290)]),
        (DodgeBlock4, [Standing(Mushroom, 180, 380), Hanging(Lantern, 470, 400)]),
        (DodgeBlock5, [Hanging(Hive, 120, 340), Standing(Cactus, 320, 330), Hanging(Hive, 530, 280)]),
        (DodgeBlock6, [Standing(Tulip, 90, 300), Hanging(Lantern, 250, 300), Standing(Mushroom, 410, 320), Hanging(Vine, 560, 270)]),
        (DodgeBlock7, [Hanging(Lantern, 160, 230), Standing(Cactus, 160, 250), Standing(Pots, 480, 400)]),
        (DodgeBlock8, [Hanging(Vine, 110, 400), Standing(Tulip, 330, 360), Hanging(Hive, 540, 380)]),
    ];

    // Half the width of the stem, then the head at its end: half its width, and its height.
    private static (float, float, float) Vine => (12, 26, 52);
    private static (float, float, float) Mushroom => (18, 66, 54);
    private static (float, float, float) Pots => (36, 30, 50);
    private static (float, float, float) Hive => (4, 52, 104);
    private static (float, float, float) Lantern => (4, 48, 92);
    private static (float, float, float) Cactus => (30, 26, 30);
    private static (float, float, float) Tulip => (6, 36, 80);

    private static void Build(Piece root)
    {
        (PhoneJukeObstacles game, Piece field) = root.AddPhoneGame<PhoneJukeObstacles>(DodgeStart, DodgeEnd, Sounds.PhoneGame.BeeMusic);
        foreach ((int order, Picture tile) in (new Picture[] { DodgeSky, DodgeHills, DodgeMeadow }).Index())
        {
            Piece row = field.Thing(tile.Value.Name);
            row.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder = order;
            row.Strip(tile, 0, 2 * VIEW, left: -VIEW);
        }
        Piece way = field.Joint("Way", WAY_BEGINS);
        game.startingObstacleBlock = AddBlock(way, DodgeBlockStart, []);
        game.obstacleBlocks = [game.startingObstacleBlock, .. _blocks.Select(block => AddBlock(way, block.Picture, block.Obstacles))];
        game.gamePlayDuration = 120; // seconds
        game.blockXLocalPositionLimit = -13;
        game.character = AddBee(field).Transform;
    }

    private static PhoneJukeObstaclesObstacleBlock AddBlock(Piece way, Picture picture, Obstacle[] obstacles)
    {
        Piece block = way.Put(picture).WithSortingOrder(OBSTACLES);
        foreach (Obstacle obstacle in obstacles) obstacle.AddTo(block);
        return block.Add<PhoneJukeObstaclesObstacleBlock>();
    }

    private static Piece AddBee(Piece field)
    {
        Piece bee = field.Thing("Bee", WAY_BEGINS - 240);
        bee.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder = BEE;
        bee.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // by this box it is only taken hold of
        BoxCollider2D grip = bee.Add<BoxCollider2D>();
        grip.IsTrigger = true;
        grip.Size = new Vector2(Board.Units(GRIP));
        bee.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        bee.Add<PhoneJukeObstaclesCharacter>();

        Piece body = bee.Joint("Body");
        CircleCollider2D skin = body.Add<CircleCollider2D>();
        skin.IsTrigger = true;
        skin.Radius = Board.Units(BEE_SIZE);
        body.Put(BeeWing, -4, -26).Named("Wing 1").WithSortingOrder(0);
        body.Put(BeeWing, -14, -26).Named("Wing 2").WithSortingOrder(1);
        SpriteRenderer look = body.Put(Bee).Named("Bee").WithSortingOrder(2).Renderer;
        body.Add<Animator>().Controller = _flying;

        // It sees stars while it is stuck.
        TriggerEvents.Module bumps = bee.Add<TriggerEvents>().AddVisitors();
        ActionAudioControl bump = bee.Player(Sounds.PhoneGame.Bump);
        bumps.enterEvents.WireSet(() => look.Sprite, BeeDizzy.Value).Wire(bump.Execute);
        bumps.exitEvents.WireSet(() => look.Sprite, Bee.Value);
        return bee;
    }

    private static Obstacle Hanging((float, float, float) shape, float x, float reach) => new(shape, x, reach, Down: -1);

    private static Obstacle Standing((float, float, float) shape, float x, float reach) => new(shape, x, reach, Down: 1);

    private sealed record Obstacle((float Stem, float Head, float HeadHeight) Shape, float X, float Reach, int Down)
    {
        public void AddTo(Piece block)
        {
            float end = EDGE - Reach;
            float neck = end + Shape.HeadHeight;
            float foot = EDGE + OUT_OF_VIEW;
            AddBox(block, Shape.Head, end, neck);
            AddBox(block, Shape.Stem, neck, foot);
        }

        private void AddBox(Piece block, float halfWidth, float from, float to)
        {
            Rect area = Board.Box(X - BLOCK / 2, Down * (from + to) / 2, 2 * halfWidth, to - from);
            BoxCollider2D box = block.Add<BoxCollider2D>();
            box.IsTrigger = true;
            box.Offset = area.Center;
            box.Size = area.Size;
        }
    }
}
