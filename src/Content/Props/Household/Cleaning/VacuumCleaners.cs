using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>An elephant on wheels: a tap or a push wakes it, and its trunk sucks up the rubbish before it, also with a rider.</summary>
public static class VacuumCleaners
{
    private const float NOZZLE_X = -130; // pixels
    private const float NOZZLE_Y = -8; // pixels
    private const float REACH = 0.5f; // units
    // Once it was pushed.
    private const float SECONDS_A_PIECE = 1;
    private const float DOZES_OFF_AFTER = 4;

    public static void AddVacuumCleaner(this Stage room, float x, float y)
    {
        Piece asleep = null!;
        Piece awake = null!;
        Piece body = null!;
        Piece nozzle = null!;
        Toy elephant = room.Toy("Vacuum cleaner", Stuff.Plastic, x, y, look =>
        {
            asleep = look.Put(VacuumOff);
            awake = look.Thing("Awake");
            body = awake.Put(VacuumOn1);
            awake.Put(VacuumAir).IgnoredByFingers();
            nozzle = look.Thing("Nozzle", NOZZLE_X, NOZZLE_Y);
        }).Carries(look => look.Seat(24, -96, width: 110)).Bulky().StandingOn(72).ShadowMoved(26, 0).Says(Sounds.Animal.Elephant);

        VacumCleaner cleaner = elephant.Root.Add<VacumCleaner>();
        cleaner.target = nozzle.Transform;
        cleaner.radius = REACH;
        cleaner.delay = SECONDS_A_PIECE;
        cleaner.whatToHit = LayerMask.Of(LayerTable.OBJECT_INTERACTIVE);
        cleaner.trashTag = Rubbish.Tag;
        elephant.When(cleaner.onSucc).Wobbles().Sounds(Sounds.Food.Slurp).Puffs(Puff.Dust, NOZZLE_X, NOZZLE_Y);

        Switch running = elephant.Root.Switch().Hides(asleep).Shows(awake).Loops(Sounds.House.Vacuum, volume: 0.6f)
            .Flickers(body, 0.12f, VacuumOn1, VacuumOn2);
        running.TurnedOn.Event.WireCall(() => cleaner.SetStarted(true));
        running.TurnedOff.Event.WireCall(() => cleaner.SetStarted(false));
        elephant.Tapped.Flips(running);

        ActionConditions pushed = running.OnlyChanges();
        elephant.PickedUp.Does(pushed.Execute);
        foreach (Moment stands in new Moment[] { elephant.PutDown, elephant.Landed })
            stands.After(DOZES_OFF_AFTER, unless: elephant.PickedUp).Does(pushed.Revert);
    }
}
