using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A toilet, whose flush wakes a frog, and a potty.</summary>
public static class Toilets
{
    private static SocketTag?[] Sitters => [SocketTagValues.AREA_CHARACTER_SITTING_ON_TOILET];

    public static void AddToilet(this Stage room, float x, float y)
    {
        Piece toilet = room.Stand("Toilet", x, y, shadow: 66);
        toilet.Thing("Foot").TouchArea(0, -20, 100, 40).Pressed().Wobbles(toilet).Sounds(Sounds.Tap.Glass);
        Piece closed = toilet.Put(ToiletClosed).TouchArea(0, -70, 124, 130);
        Piece open = toilet.Thing("Open").Layers(ToiletOpenBack).TouchArea(0, -110, 120, 140);

        Piece frog = open.Thing("Frog", 0, -34);
        frog.Put(Icons.Frog).High(44);
        Holder bowl = open.Bin(0, -50, width: 84, reach: 70).Sounding(Sounds.Water.Splash);
        open.Put(ToiletOpenFront);

        Switch lidUp = toilet.Switch(isOn: true).FlippedBy(closed, open).Opens(closed, open, DoorSounds.Lid);

        Switch peeping = toilet.Switch().Moves(frog, 0, -46).LetsOut(frog);
        Piece flush = toilet.Thing("Flush", 0, -206).TouchArea(0, 0, 132, 48);
        flush.Pulled().Sounds(Sounds.Water.Flush).Puffs(Puff.Drops, 0, 116).Wobbles(toilet)
            .After(1.2f).TurnsOn(lidUp).TurnsOn(peeping).Sounds(Sounds.Animal.Frog).After(Lodgers.LOOKS_FOR).TurnsOff(peeping);
        toilet.Shelf(-56, 56, -216);
        bowl.Given.Sounds(Sounds.Water.Flush).Puffs(Puff.Drops, 0, -36);

        Holder seat = toilet.Seat(0, -86).Taking([.. Sitters, SocketTagValues.AREA_PET_SITTING]); // or dolls would be flushed
        seat.Given.TurnsOn(lidUp);
    }

    public static Holder AddPotty(this Stage room, float x, float y)
    {
        Piece potty = room.Stand("Potty", x, y, shadow: 44);
        potty.Put(Potty).Answers(Sounds.Tap.Pop);
        Holder seat = potty.Seat(0, -32, width: 90).Taking([.. Sitters, .. Tags.Sitting]);
        seat.Given.After(1).Sounds(Sounds.Body.Toot).Hops(potty, height: 14)
            .After(0.8f).Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti, 0, -60);
        return seat;
    }
}
