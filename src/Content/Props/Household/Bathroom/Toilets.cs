using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A toilet, out of which a frog looks when it is flushed, and a potty.</summary>
public static class Toilets
{
    private const float SECONDS_TO_FLUSH = 1.2f; // until the frog looks out

    /// <summary>The tag of people who sit on a toilet.</summary>
    private static SocketTag? ToiletSitter => SocketTagValues.AREA_CHARACTER_SITTING_ON_TOILET;

    /// <summary>Adds the toilet, with its foot at this position. Toys that are put into its bowl are flushed away.</summary>
    public static void AddToilet(this Stage room, float x, float y)
    {
        Piece toilet = room.AddFurniture("Toilet", x, y, shadowRadius: 66);
        toilet.AddGroup("Foot").TouchArea(0, -20, width: 100, height: 40).Pressed().Wobbles(toilet).Sounds(Sounds.Tap.Glass);
        Piece closed = toilet.Put(ToiletClosed).TouchArea(0, -70, width: 124, height: 130);
        Piece open = toilet.AddGroup("Open").Layers(ToiletOpenBack).TouchArea(0, -110, width: 120, height: 140);

        Piece frog = open.AddGroup("Frog", 0, -34);
        frog.Put(Icons.Frog).ScaledToHeight(44);
        Holder bowl = open.AddBin(0, -50, width: 84, reachAbove: 70).ReceivesWithSound(Sounds.Water.Splash);
        open.Put(ToiletOpenFront);

        Switch lidUp = toilet.AddSwitch(isOn: true).FlippedBy(closed, open).Opens(closed, open, DoorSounds.Lid);
        toilet.AddFlush(lidUp, frog);
        toilet.AddShelf(left: -56, right: 56, y: -216);
        bowl.GivenByFinger.Sounds(Sounds.Water.Flush).Puffs(Puff.Drops, 0, -36);

        // The seat is over the bowl. It takes pets and dolls as well, as the bowl would otherwise flush them away.
        Holder seat = toilet.AddSeat(0, -86).TakesOnly(ToiletSitter, SocketTagValues.AREA_PET_SITTING);
        seat.GivenByFinger.TurnsOn(lidUp);
    }

    /// <summary>Adds the flush. When a finger has pulled it, the lid opens, and the frog looks out for a while.</summary>
    private static void AddFlush(this Piece toilet, Switch lidUp, Piece frog)
    {
        // Fingers can take the frog only while it looks out: its head is seen in the open bowl at other times, too.
        Switch peeping = toilet.AddSwitch().Moves(frog, 0, -46).LetsFingersTake(frog);
        Piece flush = toilet.AddGroup("Flush", 0, -206).TouchArea(0, 0, width: 132, height: 48);
        Moment pulled = flush.Pulled().Sounds(Sounds.Water.Flush).Puffs(Puff.Drops, 0, 116).Wobbles(toilet);
        Moment flushed = pulled.After(SECONDS_TO_FLUSH).TurnsOn(lidUp).TurnsOn(peeping).Sounds(Sounds.Animal.Frog);
        flushed.After(Lodgers.SECONDS_TO_LOOK_OUT).TurnsOff(peeping);
    }

    /// <summary>Adds a potty, with its foot at this position.</summary>
    /// <returns>Its seat.</returns>
    public static Holder AddPotty(this Stage room, float x, float y)
    {
        Piece potty = room.AddFurniture("Potty", x, y, shadowRadius: 44);
        potty.Put(Potty).WobblesWhenPressed(Sounds.Tap.Pop);
        Holder seat = potty.AddSeat(0, -32, width: 90).TakesOnly([ToiletSitter, .. Tags.Sitting]);
        Moment done = seat.GivenByFinger.After(seconds: 1).Sounds(Sounds.Body.Toot).Hops(potty, height: 14);
        done.After(seconds: 0.8f).Sounds(Sounds.Body.Applause).Puffs(Puff.Confetti, 0, -60);
        return seat;
    }
}
