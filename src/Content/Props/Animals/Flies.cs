using static Content.Pictures.LivingRoom;

namespace Content.Animals;

/// <summary>A fly that asks for trouble, and a swatter that makes it dizzy.</summary>
public static class Flies
{
    private static readonly Asset<SocketTag> _swatted = SocketTagValues.DefineTag("FLY");

    public static void AddFlySwatter(this Stage room, float x, float y)
    {
        Toy swatter = room.Toy(FlySwatter, Stuff.Plastic, x, y, height: 150).Turned(90).ShadowMoved(0, -12).Hangs();
        swatter.HoversOver(_swatted).Root.Add<DraggablePointerCast>();
    }

    public static void AddFly(this Stage room, float x, float y)
    {
        Piece air = room.Thing("Fly", x, y).AtDepth(Board.FLOOR_Y);
        Piece flight = air.Thing("Flight", 0, -120);
        Piece fly = flight.Thing("Body", 0, 120);
        Piece wings = fly.Put(Fly1);
        Piece dizzy = fly.Put(FlyDizzy);
        air.Always().Flickers(wings, secondsEach: 0.07f, Fly1, Fly2).Sways(flight, degrees: 12, seconds: 2.4f);

        Switch stunned = air.Switch().Hides(wings).Shows(dizzy).Moves(fly, 0, 44);
        stunned.TurnedOn.Sounds(Sounds.Toy.WhistleDown).Puffs(Puff.Sparkles, 0, -20).After(3).TurnsOff(stunned);
        stunned.TurnedOff.Sounds(Sounds.Animal.Bee);
        air.TouchArea(0, -22, 80, 70).Pulled().Spins(fly, seconds: 0.6f).Sounds(Sounds.Animal.Bee);

        air.Feeler("Within reach", Board.Box(0, -20, 130, 120), _swatted).Entered.Sounds(Sounds.Tap.Pop).TurnsOn(stunned);
    }
}
