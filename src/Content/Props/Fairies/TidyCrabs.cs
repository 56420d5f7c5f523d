using Content.Pirates;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>A crab that lives in a teapot, and takes home whatever is put onto its leaf, or lies there when it is touched.</summary>
public static class TidyCrabs
{
    private const float BESIDE_THE_DOOR = -92; // pixels
    private const float STEP = 0.12f; // seconds

    /// <summary>Adds the teapot there, and the leaf at its right.</summary>
    /// <returns>The leaf.</returns>
    public static Holder AddTidyCrab(this Stage room, float x, float y, float leafX, float leafY)
    {
        Piece leaf = room.Thing("Crab's leaf", leafX, leafY).Layers(CrabLeaf).AtDepth(leafY);
        leaf.TouchArea(0, 0, 290, Board.FINGER).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle);
        Holder area = leaf.Container(0, 4, width: 260, reach: 80);

        // The crab is one of its pictures, and walks over the leaf.
        Piece home = room.Stand("Crab's home", x, y, shadow: 130).AtDepth(MathF.Max(y, leafY + 4)).Layers(CrabHomeBack);
        Surface floor = home.Shelf(-50, 50, -12);
        floor.Toy(Treasures.OldKey, 26);
        home.Put(CrabHomeFront);
        home.Thing("Lid", 0, -170).TouchArea(0, 0, 150, Board.FINGER).Pressed().Wobbles(home).Sounds(Sounds.Tap.Glass)
            .Puffs(Puff.Steam, 170, 30);
        home.Shelf(-64, 64, -160); // before the lid, which would keep the finger from small things

        Piece crab = home.Thing("Crab", BESIDE_THE_DOOR, 10).Shadow(50, 6);
        Piece body = crab.Thing("Body").Layers(CrabClawBack);
        Holder claw = new Holder(body.Thing("Claw", 74, -70), new Rect(), SocketTagValues.SHELF).ByTheFoot();
        ActionSpriteAnimator walk = body.AddFilm(STEP, CrabCleaner1, CrabCleaner2);
        body.Put(CrabClawFront);
        Piece happy = body.Put(CrabCleaner3);
        Moment touched = crab.Eats().TouchArea(-14, -40, 116, 100).Pressed(); // without the claw: behind that lies what it has fetched
        touched.Hops(body, height: 30).Sounds(Sounds.Toy.Squeak).Flashes(happy, 0.8f);

        CorvelleSecondCrabMovement habits = home.Joint("Doorstep", BESIDE_THE_DOOR, 10).Add<CorvelleSecondCrabMovement>();
        habits.target = crab.Transform;
        habits.socket = area.Socket;
        habits.CrabSocket = claw.Socket;
        habits.spriteAnimator = walk;
        habits.audioController = home.Thing("Patter").Player(Sounds.SeaBed.Crab);
        habits.HeightSortingOrderSetup = new Vector2(crab.Transform.Y - 0.02f, crab.Own<SortingGroup>().SortingOrder);
        area.Given.Does(habits.MoveToPosition);
        touched.Does(habits.TidyUp);
        return area;
    }
}
