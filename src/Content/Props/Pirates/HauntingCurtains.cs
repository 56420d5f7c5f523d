using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// A curtain behind which ghosts hide. At a touch it opens, and one of them flies about the room. It closes when the ghost is back, or was
/// caught with one of the <see cref="GhostCatchers"/>.
/// </summary>
public static class HauntingCurtains
{
    // Pixels. The cloth hangs from the rod, and all else is placed around the middle of the curtain.
    private const float WIDTH = 356;
    private const float HEIGHT = 378; // from the rod to the floor
    private const float HOME_Y = 190; // from the rod to the middle of the curtain, where the ghosts wait

    // The heights in the room between which ghosts fly, in pixels.
    private const float HIGHEST_Y = 120;
    private const float LOWEST_Y = 600;

    private const float GHOST_FRAME_SECONDS = 0.14f;
    private const float CURTAIN_FRAME_SECONDS = 1.7f;

    private static readonly (string Name, Picture[] Looks)[] _ghosts =
    [
        ("Ghost", [GhostSheet1, GhostSheet2, GhostSheet3, GhostSheet4]),
        ("Ghost with a bow", [GhostBow1, GhostBow2, GhostBow3, GhostBow4]),
        ("Ghost captain", [GhostCaptain1, GhostCaptain2, GhostCaptain3, GhostCaptain4]),
    ];

    /// <summary>Adds the curtain with its ghosts. The position is the middle of its rod.</summary>
    /// <param name="left">The least x to which the ghosts fly, in pixels from the left end of the place.</param>
    /// <param name="right">The greatest x to which the ghosts fly.</param>
    public static void AddHauntingCurtain(this Backdrop scenery, float x, float y, float left, float right)
    {
        Piece curtain = scenery.AddPivot("Haunting curtain", x, y + HOME_Y); // the component flies the ghosts back to this pivot
        Piece cloth = curtain.AddGroup("Cloth", 0, -HOME_Y).LitByLamps();
        cloth.GetOrAdd<SortingGroup>().SortingOrder = scenery.Transform.ChildCount; // in front of the scenery so far
        (Piece openCurtain, Piece closedCurtain) = cloth.AddCloth();
        curtain.AddTouchArea(cloth);

        CorvelleFirstHauntingCurtain haunting = curtain.Add<CorvelleFirstHauntingCurtain>();
        haunting.ghostSound = Sounds.Ghost.Howl;
        Vector2 lowerLeft = scenery.Location.Point(left, LOWEST_Y);
        Vector2 upperRight = scenery.Location.Point(right, HIGHEST_Y);
        haunting.minMaxX = new(lowerLeft.X, upperRight.X);
        haunting.minMaxY = new(lowerLeft.Y, upperRight.Y);
        foreach ((string name, Picture[] looks) in _ghosts)
        {
            // CorvelleFirstHauntingCurtain runs the film of a ghost only while the ghost is out. So its start opens the curtain, and its
            // pause closes it.
            ActionSpriteAnimator film = curtain.AddGhost(name, looks, haunting);
            curtain.When(film.animationStart).Shows(openCurtain).Hides(closedCurtain);
            curtain.When(film.animationPause).Shows(closedCurtain).Hides(openCurtain);
        }
    }

    /// <summary>Adds the pictures of the open and of the closed curtain. The closed one bulges, because ghosts move behind it.</summary>
    private static (Piece Open, Piece Closed) AddCloth(this Piece cloth)
    {
        Piece open = cloth.AddGroup("Open");
        Piece closed = cloth.AddGroup("Drawn"); // as one draws a curtain shut
        open.Put(CurtainNiche, 0, HEIGHT);
        open.Put(CurtainOpen);

        // Two ghosts stand behind the closed curtain.
        closed.Put(GhostSheet2, -76, 328).Scaled(0.8f);
        closed.Put(GhostBow3, 84, 332).Scaled(0.74f);
        Piece folds = closed.Put(CurtainBulge, 0, -12);
        cloth.Always().Animates(folds, CURTAIN_FRAME_SECONDS, CurtainBulge, CurtainClosed);
        open.Hidden();
        return (open, closed);
    }

    /// <summary>
    /// Lets the curtain answer touches. <see cref="CorvelleFirstHauntingCurtain"/> expects a box and a circle on the same object, and
    /// switches both off while a ghost is out. Both are around the middle of the curtain.
    /// </summary>
    private static void AddTouchArea(this Piece curtain, Piece cloth)
    {
        Rect box = Board.Box(0, 0, WIDTH, HEIGHT);
        Clickable touch = curtain.Add<Clickable>();
        touch.clickableCollider = curtain.GameObject.AddTrigger(box);
        touch.sortingGroup = cloth.GetOrAdd<SortingGroup>();
        touch.shouldIgnoreBackground = false; // a finger that moves on the curtain still slides the room
        CircleCollider2D circle = curtain.Add<CircleCollider2D>();
        circle.IsTrigger = true;
        circle.Radius = box.Width / 2;

        curtain.Pressed().Wobbles(cloth).Sounds(Sounds.Door.CurtainOpen).CountsAsTap();
    }

    /// <summary>Adds a ghost that can be caught, and that spins and giggles at a touch.</summary>
    /// <returns>The film: the component that shows the ghost's pictures one after another.</returns>
    private static ActionSpriteAnimator AddGhost(
        this Piece curtain, string name, Picture[] looks, CorvelleFirstHauntingCurtain haunting)
    {
        Piece ghost = curtain.AddGroup(name).DrawnAsIfAtY(Board.HEIGHT + 20).Glowing(amount: 0.7f); // in front of everybody
        ghost.Renderer.Sprite = looks[0];
        ActionSpriteAnimator film = ghost.AddFrameAnimation(GHOST_FRAME_SECONDS, looks).Looping();

        // The component of the ghost looks for this holder on the ghost itself.
        Holder catchArea = new(ghost, Board.Box(0, 0, width: 170, height: 190), GhostCatchers.Catching);
        catchArea.WithoutPreview();
        ghost.Add<CorvelleFirstCatchableGhost>().hauntingCurtain = haunting;
        haunting.ghosts.Add(ghost.GameObject);

        Piece body = ghost.AddGroup("Belly").TouchArea(0, 0, width: 130, height: 140);
        body.Pressed().Spins(ghost).Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Sparkles);

        // While it is being caught, the ghost is a part of a toy. It must not be saved with that toy.
        body.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        ghost.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        return film;
    }
}
