using static Content.Pictures.Farm;

namespace Content.Plants;

/// <summary>Scarecrows. A crow lives under the hat, and looks out at a touch. People can wear the hat.</summary>
public static class Scarecrows
{
    public static void AddScarecrow(this Stage room, float x, float y)
    {
        Piece scarecrow = room.AddFurniture("Scarecrow", x, y, shadowRadius: 60);
        Piece body = scarecrow.AddGroup("Body");
        Piece crow = body.Put(Crow, 0, -290).IgnoredByFingers();
        body.Layers(Scarecrow);
        Holder head = body.AddHeadwearHolders()!;
        head.AddToy(ScarecrowHat, Stuff.Plant).WornAsHat(width: 220);

        Moment touched = scarecrow.TouchArea(0, -190, width: 240, height: 330).Pressed();
        touched.Swings(body, degrees: 8).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -200);
        touched.Peeks(crow, 0, -62).Hops(head, height: 120, seconds: 1.8f); // the hat jumps together with its holder
        touched.After(seconds: 0.5f).Sounds(Sounds.Farm.Crow);
    }
}
