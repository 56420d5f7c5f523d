using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// Somebody bulges behind it. At a touch it opens, and one of the shy ghosts flies about until it is at home again or in a
/// <see cref="GhostCatchers"/>.
/// </summary>
public static class HauntingCurtains
{
    // Pixels; the first two below the rod.
    private const float HOME = 190;
    private const float FLOOR = 378;
    private const float WIDTH = 356;
    // Where they fly.
    private const float HIGHEST = 120;
    private const float LOWEST = 600;
    private const float WING_BEAT = 0.14f; // seconds
    private const float BULGES_FOR = 1.7f; // seconds

    private static readonly (string Name, Picture[] Looks)[] _ghosts =
    [
        ("Ghost", [GhostSheet1, GhostSheet2, GhostSheet3, GhostSheet4]), ("Ghost with a bow", [GhostBow1, GhostBow2, GhostBow3, GhostBow4]),
        ("Ghost captain", [GhostCaptain1, GhostCaptain2, GhostCaptain3, GhostCaptain4]),
    ];

    /// <param name="y">Of its rod.</param>
    /// <param name="left">Its ghosts fly between there …</param>
    /// <param name="right">… and there.</param>
    public static void AddHauntingCurtain(this Backdrop scenery, float x, float y, float left, float right)
    {
        Piece curtain = scenery.Joint("Haunting curtain", x, y + HOME);
        Piece cloth = curtain.Thing("Cloth", 0, -HOME).Lit();
        cloth.GetOrAdd<SortingGroup>().SortingOrder = scenery.Transform.ChildCount;
        Piece open = cloth.Thing("Open");
        Piece drawn = cloth.Thing("Drawn");
        open.Put(CurtainNiche, 0, FLOOR);
        open.Put(CurtainOpen);
        drawn.Put(GhostSheet2, -76, 328).Scaled(0.8f);
        drawn.Put(GhostBow3, 84, 332).Scaled(0.74f);
        Piece folds = drawn.Put(CurtainBulge, 0, -12);
        cloth.Always().Flickers(folds, BULGES_FOR, CurtainBulge, CurtainClosed);
        open.Hidden();

        Rect box = Board.Box(0, 0, WIDTH, FLOOR);
        Clickable touch = curtain.Add<Clickable>();
        touch.clickableCollider = curtain.GameObject.AddTrigger(box);
        touch.sortingGroup = cloth.GetOrAdd<SortingGroup>();
        touch.shouldIgnoreBackground = false;
        CircleCollider2D middle = curtain.Add<CircleCollider2D>();
        middle.IsTrigger = true;
        middle.Radius = box.Width / 2;
        curtain.Pressed().Wobbles(cloth).Sounds(Sounds.Door.CurtainOpen).CountsAsTap();

        CorvelleFirstHauntingCurtain haunting = curtain.Add<CorvelleFirstHauntingCurtain>();
        haunting.ghostSound = Sounds.Ghost.Hooo;
        Vector2 from = scenery.Location.Point(left, LOWEST);
        Vector2 to = scenery.Location.Point(right, HIGHEST);
        haunting.minMaxX = new(from.X, to.X);
        haunting.minMaxY = new(from.Y, to.Y);
        foreach ((string name, Picture[] looks) in _ghosts)
        {
            ActionSpriteAnimator wings = curtain.AddGhost(name, looks, haunting);
            curtain.When(wings.animationStart).Shows(open).Hides(drawn);
            curtain.When(wings.animationPause).Shows(drawn).Hides(open);
        }
    }

    private static ActionSpriteAnimator AddGhost(
        this Piece curtain, string name, Picture[] looks, CorvelleFirstHauntingCurtain haunting)
    {
        Piece ghost = curtain.Thing(name).AtDepth(Board.HEIGHT + 20).Glowing(0.7f); // in front of everybody
        ghost.Renderer.Sprite = looks[0];
        ActionSpriteAnimator wings = ghost.Film(WING_BEAT, looks).Looping();

        _ = new Holder(ghost, Board.Box(0, 0, 170, 190), GhostCatchers.Catching).WithoutPreview();
        ghost.Add<CorvelleFirstCatchableGhost>().hauntingCurtain = haunting;
        haunting.ghosts.Add(ghost.GameObject);

        Piece belly = ghost.Thing("Belly").TouchArea(0, 0, 130, 140);
        belly.Pressed().Spins(ghost).Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Sparkles);

        // Caught, it is inside a toy for a moment: that must not be saved with it.
        ghost.GameObject.HideFlags = belly.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        return wings;
    }
}
