using Content.Pirates;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>
/// A crab that lives in a teapot, and tidies up a leaf beside it. The crab fetches whatever is put onto the leaf, and drops it at home. At
/// a touch, it sets off if anything still lies there.
/// </summary>
public static class TidyCrabs
{
    // Where the crab rests, in pixels from the middle of the teapot's foot.
    private const float DOORSTEP_X = -92;
    private const float DOORSTEP_Y = 10;

    /// <summary>Adds the teapot with the crab, and the leaf. The position is the foot of the teapot.</summary>
    /// <param name="leafX">The x of the leaf's middle, to the right of the teapot.</param>
    /// <param name="leafY">The y of the leaf's middle.</param>
    /// <returns>The holder for things on the leaf.</returns>
    public static Holder AddTidyCrab(this Stage room, float x, float y, float leafX, float leafY)
    {
        Piece leaf = room.AddGroup("Crab's leaf", leafX, leafY).Layers(CrabLeaf).DrawnAsIfAtY(leafY);
        leaf.TouchArea(0, 0, width: 290, Board.FINGER_SIZE).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle);
        Holder leafSurface = leaf.AddContainer(0, 4, width: 260, reachAbove: 80);

        // The crab is drawn together with its home, and walks over the leaf. So the home has to be drawn in front of the leaf, even if it
        // stands further back.
        float frontOfLeafY = leafY + 4;
        Piece home = room.AddFurniture("Crab's home", x, y, shadowRadius: 130).DrawnAsIfAtY(MathF.Max(y, frontOfLeafY));
        home.Layers(CrabHomeBack);
        home.AddTeapot();
        home.AddCrab(leafSurface);
        return leafSurface;
    }

    /// <summary>Adds the crab, in front of the teapot.</summary>
    /// <param name="leaf">The holder that the crab tidies up.</param>
    private static void AddCrab(this Piece home, Holder leaf)
    {
        // The thing in the claw is between the two pictures of the claw.
        Piece crab = home.AddGroup("Crab", DOORSTEP_X, DOORSTEP_Y).CastsShadow(radiusX: 50, radiusY: 6);
        Piece body = crab.AddGroup("Body").Layers(CrabClawBack);
        Rect outOfReach = new(); // fingers can't put anything into the claw
        Holder claw = new Holder(body.AddGroup("Claw", 74, -70), outOfReach, SocketTagValues.SHELF).HoldsByTheFoot();
        ActionSpriteAnimator walk = body.AddAnimatedPicture(secondsEach: 0.12f, CrabCleaner1, CrabCleaner2);
        body.Put(CrabClawFront);
        Piece happy = body.Put(CrabCleaner3);

        crab.Eats();
        crab.TouchArea(-14, -40, width: 116, height: 100); // leaves the claw free, so that a finger can take what the crab carries
        Moment touched = crab.Pressed();
        touched.Hops(body, height: 30).Sounds(Sounds.Toy.Squeak).ShowsBriefly(happy, seconds: 0.8f);

        CorvelleSecondCrabMovement habits = home.AddPivot("Doorstep", DOORSTEP_X, DOORSTEP_Y).Add<CorvelleSecondCrabMovement>();
        habits.target = crab.Transform;
        habits.socket = leaf.Socket;
        habits.CrabSocket = claw.Socket;
        habits.spriteAnimator = walk;
        habits.audioController = home.AddGroup("Patter").AddSoundPlayer(Sounds.SeaBed.Crab);
        habits.SetOrderAtHome(crab);
        leaf.GivenByFinger.Does(habits.MoveToPosition); // fetches the thing
        touched.Does(habits.TidyUp); // sets off only if anything lies on the leaf
    }

    /// <summary>
    /// Keeps the crab at its present sorting order while it is on its doorstep, between the back and the front of the teapot. Further down,
    /// the component draws the crab in front of the teapot.
    /// </summary>
    private static void SetOrderAtHome(this CorvelleSecondCrabMovement habits, Piece crab)
    {
        const float MARGIN = 0.02f; // units below the doorstep at which the crab still counts as being there

        int order = crab.GetOrAdd<SortingGroup>().SortingOrder;
        habits.HeightSortingOrderSetup = new Vector2(crab.Transform.Y - MARGIN, order);
    }

    /// <summary>Adds the inside of the teapot with an old key in it, its front, and its lid, on which toys can lie.</summary>
    private static void AddTeapot(this Piece home)
    {
        Surface floor = home.AddShelf(left: -50, right: 50, y: -12);
        floor.AddToy(Treasures.OldKey, 26);
        home.Put(CrabHomeFront);
        home.AddGroup("Lid", 0, -170).TouchArea(0, 0, width: 150, Board.FINGER_SIZE)
            .Pressed().Wobbles(home).Sounds(Sounds.Tap.Glass).Puffs(Puff.Steam, 170, 30);
        home.AddShelf(left: -64, right: 64, y: -160); // added after the lid, which would otherwise take the touches on small toys
    }
}
