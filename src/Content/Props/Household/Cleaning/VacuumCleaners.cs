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
    private const float SECONDS_PER_RUBBISH = 1; // from one piece to the next
    private const float SECONDS_TO_FALL_ASLEEP = 4; // after a finger has let the vacuum cleaner go

    /// <summary>Adds the vacuum cleaner, with its foot at this position.</summary>
    public static void AddVacuumCleaner(this Stage room, float x, float y)
    {
        Toy elephant = room.AddToy("Vacuum cleaner", Stuff.Plastic, x, y, AddLook);

        // The parts have the order in which AddLook adds them.
        Piece asleep = elephant.Look.Parts[0];
        Piece awake = elephant.Look.Parts[1];
        Piece nozzle = elephant.Look.Parts[2];
        Piece body = awake.Parts[0];

        elephant.HasInside(look => look.AddSeat(24, -96, width: 110)).Bulky();
        elephant.WithShadowRadius(72).ShadowMoved(26, 0).SoundsWhenTapped(Sounds.Animal.Elephant);

        VacumCleaner cleaner = elephant.Root.Add<VacumCleaner>(); // the misspelt names are saved
        cleaner.target = nozzle.Transform;
        cleaner.radius = SUCKING_RADIUS;
        cleaner.delay = SECONDS_PER_RUBBISH;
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

    /// <summary>Adds the pictures of the sleeping elephant and of the one that is awake, and the nozzle at the end of its trunk.</summary>
    private static void AddLook(Piece look)
    {
        // AddVacuumCleaner finds the parts by their order.
        look.Put(VacuumOff);
        Piece awake = look.AddGroup("Awake");
        awake.Put(VacuumOn1);
        awake.Put(VacuumAir).IgnoredByFingers();
        look.AddGroup("Nozzle", NOZZLE_X, NOZZLE_Y);
    }

    /// <summary>
    /// Makes the elephant wake when a finger pushes it about, if it sleeps, and fall asleep some time after the finger has gone.
    /// </summary>
    private static void WakesWhenPushed(this Toy elephant, Switch running)
    {
        ActionConditions change = running.AddIdempotentAction(); // an elephant that is awake already doesn't wake with a noise again
        elephant.PickedUp.Does(change.Execute);
        foreach (Moment stands in new Moment[] { elephant.PutDown, elephant.Landed })
        {
            Moment fallsAsleep = stands.After(SECONDS_TO_FALL_ASLEEP, unless: elephant.PickedUp);
            fallsAsleep.Does(change.Revert);
        }
    }
}
