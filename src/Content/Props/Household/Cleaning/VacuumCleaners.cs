using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A vacuum cleaner in the shape of an elephant on wheels. Awake, it sucks up the rubbish in front of its trunk. A tap wakes it or sends it
/// to sleep. It also wakes when a finger pushes it about, and falls asleep soon after. Somebody can ride on it.
/// </summary>
public static class VacuumCleaners
{
    private const float NOZZLE_X = -130; // pixels
    private const float NOZZLE_Y = -8; // pixels
    private const float SUCKING_RADIUS = 0.5f; // units round the nozzle
    private const float SECONDS_PER_PIECE = 1; // of rubbish
    private const float SECONDS_TO_FALL_ASLEEP = 4; // after a finger has let it go

    /// <summary>Adds the vacuum cleaner, with its foot at this position.</summary>
    public static void AddVacuumCleaner(this Stage room, float x, float y)
    {
        // The parts of its look, which are set while that is built.
        Piece asleep = null!;
        Piece awake = null!;
        Piece body = null!;
        Piece nozzle = null!;
        Toy elephant = room.AddToy("Vacuum cleaner", Stuff.Plastic, x, y, look =>
        {
            asleep = look.Put(VacuumOff);
            awake = look.AddGroup("Awake");
            body = awake.Put(VacuumOn1);
            awake.Put(VacuumAir).IgnoredByFingers();
            nozzle = look.AddGroup("Nozzle", NOZZLE_X, NOZZLE_Y);
        }).Carries(look => look.AddSeat(24, -96, width: 110)).Bulky().WithShadowRadius(72).ShadowMoved(26, 0)
            .SoundsWhenTapped(Sounds.Animal.Elephant);

        VacumCleaner cleaner = elephant.Root.Add<VacumCleaner>();
        cleaner.target = nozzle.Transform;
        cleaner.radius = SUCKING_RADIUS;
        cleaner.delay = SECONDS_PER_PIECE;
        cleaner.whatToHit = LayerMask.Of(LayerTable.OBJECT_INTERACTIVE);
        cleaner.trashTag = Rubbish.Tag;
        elephant.When(cleaner.onSucc).Wobbles().Sounds(Sounds.Food.Slurp).Puffs(Puff.Dust, NOZZLE_X, NOZZLE_Y);

        Switch running = elephant.Root.AddSwitch().Hides(asleep).Shows(awake).Loops(Sounds.House.Vacuum, volume: 0.6f)
            .Animates(body, secondsEach: 0.12f, VacuumOn1, VacuumOn2);
        running.TurnedOn.Event.WireCall(() => cleaner.SetStarted(true));
        running.TurnedOff.Event.WireCall(() => cleaner.SetStarted(false));
        elephant.Tapped.Flips(running);
        elephant.WakesWhenPushed(running);
    }

    private static void WakesWhenPushed(this Toy elephant, Switch running)
    {
        ActionConditions pushed = running.AddIdempotentAction();
        elephant.PickedUp.Does(pushed.Execute);
        foreach (Moment stands in new Moment[] { elephant.PutDown, elephant.Landed })
            stands.After(SECONDS_TO_FALL_ASLEEP, unless: elephant.PickedUp).Does(pushed.Revert);
    }
}
