using static Content.Pictures.Farm;

namespace Content.Plants;

/// <summary>A scarecrow, who scares nobody: a crow lives under his hat, which anybody may wear.</summary>
public static class Scarecrows
{
    public static void AddScarecrow(this Stage room, float x, float y)
    {
        Piece scarecrow = room.Stand("Scarecrow", x, y, shadow: 60);
        Piece body = scarecrow.Thing("Body");
        Piece crow = body.Put(Crow, 0, -290).IgnoredByFingers();
        body.Layers(Scarecrow);
        Holder hat = body.WearsThings()!;
        hat.Toy(ScarecrowHat, Stuff.Plant).WornAsHat(width: 220);

        scarecrow.TouchArea(0, -190, 240, 330).Pressed().Swings(body, degrees: 8).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -200)
            .Peeks(crow, 0, -62).Hops(hat, height: 120, seconds: 1.8f).After(0.5f).Sounds(Sounds.Farm.Crow);
    }
}
