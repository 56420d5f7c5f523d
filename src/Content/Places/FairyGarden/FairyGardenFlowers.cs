using Content.Fairies;
using Content.Rides;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>The giant flowers: one to sit in, one to swing under, and one that opens and closes.</summary>
internal static class FairyGardenFlowers
{
    public static void AddFairyFlowers(this Stage room)
    {
        AddDaisy(room, 500, 590);
        room.AddCopycatBush(726, 612);
        room.AddCutFlowers(606, 738, apart: 62);
        AddTulip(room, 1372, 742).AddPerson(FairyGardenPeople.Saffron);
        AddSwing(room, 1510, 606);
        AddPoppy(room, 4130, 602);
        room.AddPerson(FairyGardenPeople.Clover, 500, 722);
    }

    private static void AddDaisy(Stage room, float x, float y)
    {
        Piece daisy = room.AddFurniture("Giant daisy", x, y, shadowRadius: 30).Layers(GiantDaisy);
        daisy.AddShelf(left: -90, right: -24, y: -146).MadeOf(Grounds.Grass); // on the leaf
        daisy.TouchArea(0, -350, width: 150, height: 150).Pressed().Swings(degrees: 5).Sounds(Sounds.Voice.Baby.Giggle)
            .Puffs(Puff.Hearts, 0, -420);
    }

    /// <summary>Adds a tulip to sit in. At a touch, a bee comes out of it.</summary>
    private static Holder AddTulip(Stage room, float x, float y)
    {
        Piece tulip = room.AddFurniture("Tulip seat", x, y, shadowRadius: 100);
        Piece bee = tulip.Put(Icons.Honeybee, 0, -120).ScaledToHeight(44);
        tulip.Layers(TulipSeatBack);
        Holder seat = tulip.AddChair(0, -70, width: 150);
        tulip.Put(TulipSeatFront).Pressed().Wobbles(tulip).Sounds(Sounds.Animal.Bee).Peeks(bee, 110, -110);
        return seat;
    }

    /// <summary>Adds a swing below an arch of vines. A finger pushes it, and it swings on while somebody sits on it.</summary>
    private static void AddSwing(Stage room, float x, float y)
    {
        const float TOP_Y = -400;
        const float ROPE_LENGTH = 288; // down to the seat

        Piece arch = room.AddFurniture("Vine swing", x, y, shadowRadius: 180).Layers(VineArch);
        Piece swing = arch.AddGroup("Swing", 0, TOP_Y);
        Piece pushed = swing.AddGroup("Pushed").Layers(VineSwingBack, VineSwingSeat);
        Holder seat = pushed.AddChair(0, ROPE_LENGTH, width: 150);
        pushed.TouchArea(0, ROPE_LENGTH / 2, width: 150, height: ROPE_LENGTH + 60).Pulled().Swings(degrees: 12, seconds: 3)
            .Sounds(Sounds.Playground.SwingCreak);
        Switch ride = arch.AddRideSwitch().Rocks(swing, degrees: 9, seconds: 1.2f);
        seat.GivenByFinger.Sounds(Sounds.Playground.SwingCreak).TurnsOn(ride);
        seat.ThingLeft.TurnsOff(ride);
    }

    /// <summary>Adds a poppy that closes at night and opens in the morning. A touch opens and closes it, too.</summary>
    private static void AddPoppy(Stage room, float x, float y)
    {
        Piece poppy = room.AddFurniture("Giant poppy", x, y, shadowRadius: 30);
        Piece shut = poppy.Put(GiantPoppyClosed);
        Piece open = poppy.Put(GiantPoppyOpen);
        poppy.AddShelf(left: 24, right: 96, y: -90).MadeOf(Grounds.Grass); // on the leaf
        Switch flowering = poppy.AddSwitch(isOn: true).FlippedBy(shut, open).Opens(shut, open, new(Sounds.Magic.Grow, Sounds.Tap.Plop));
        flowering.TurnedOn.Puffs(Puff.Sparkles, 0, -320);
        Switch night = poppy.AtNight();
        night.TurnedOn.TurnsOff(flowering);
        night.TurnedOff.TurnsOn(flowering);
    }
}
