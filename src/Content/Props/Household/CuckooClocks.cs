using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>
/// A cuckoo clock. A touch winds it up, and after a moment the cuckoo comes out and calls. It also calls at nightfall and at daybreak.
/// </summary>
public static class CuckooClocks
{
    /// <summary>Hangs the clock on the wall, with its upper end at this position.</summary>
    public static void AddCuckooClock(this Stage room, float x, float y)
    {
        Piece clock = room.AddGroup("Cuckoo clock", x, y).Layers(CuckooBody);
        Piece pendulum = clock.Put(CuckooPendulum, 0, 150);
        Piece hand = clock.Put(CuckooHandLong, 0, 112);
        clock.Put(CuckooHandShort, 0, 112).Turned(90);
        Piece shut = clock.Put(CuckooDoorClosed, 0, 44);
        Piece open = clock.Put(CuckooDoorOpen, 0, 44);
        Piece bird = clock.Put(CuckooBird, 6, 72);
        clock.Always().Sways(pendulum, degrees: 10, seconds: 2);

        Switch calling = clock.AddSwitch().Hides(shut).Shows(open).Shows(bird).Moves(bird, 14, 0);
        calling.TurnedOn.Sounds(Sounds.Clock.Cuckoo).Wobbles(bird).Puffs(Puff.Notes, 40, 50).After(seconds: 1.7f).TurnsOff(calling);
        clock.Pulled().Wobbles().Spins(hand, turns: 2).Sounds(Sounds.Clock.WindUp).After(seconds: 0.8f, maxSeconds: 2).TurnsOn(calling);

        Switch night = clock.AtNight();
        night.TurnedOn.TurnsOn(calling);
        night.TurnedOff.TurnsOn(calling);
    }
}
