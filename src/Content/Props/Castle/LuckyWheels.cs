using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// A wheel of luck, which a finger turns and lets spin. It stops at a star, a heart or a crown, and gives a balloon of that shape.
/// </summary>
public static class LuckyWheels
{
    private const string WHEEL = "Lucky wheel"; // the name by which the wheel is found at each visit; saved places contain it
    private const float SPIN_SECONDS = 2.6f;
    private const int WHOLE_TURNS = 3; // before the wheel turns on to the field that was drawn
    private const int FIELD_ANGLE = 60; // degrees from one field of the wheel to the next

    // The numbers of the fields, as they follow each other round the wheel. Each shape is there twice, at opposite sides.
    private const int STAR = 0;
    private const int HEART = 1;
    private const int CROWN = 2;

    private static readonly Asset<GameObject> _star = FairStalls.StarBalloon.Template("Lucky balloon star");
    private static readonly Asset<GameObject> _heart = FairStalls.HeartBalloon.Template("Lucky balloon heart");
    private static readonly Asset<GameObject> _crown = FairStalls.CrownBalloon.Template("Lucky balloon crown");

    // Adds a component without settings, by which the wheel turns with a finger. Nothing else reads this field: the game finds it by its
    // type, and runs it at each visit of a place with such a wheel.
    private static readonly Fitting _turning = Fitting.AtEachVisit<HandTurned>(WHEEL, (_, _) => { });

    private static readonly Puff _crowns = new("Crowns", new(Icons.Crown) { Count = 5, Speed = 2.2f, Gravity = 0.25f, SpreadDegrees = 60 });

    /// <summary>Adds the wheel on its stand, and the places for the three prizes.</summary>
    public static void AddLuckyWheel(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture(WHEEL, x, y, shadowRadius: 74).Glowing(amount: 0.5f).Layers(LuckyWheelStand);
        Piece wheel = stand.AddGroup("Wheel", 0, -206).Layers(LuckyWheel).FindableAs(WHEEL);
        stand.Put(LuckyWheelPointer, 0, -314);

        ActionTransform spin = wheel.AddSpin();
        ActionConditions givePrize = wheel.Add<ActionConditions>();
        givePrize.If(IsDrawn(STAR), stand.AddPrize(_star, -142, -262, Puff.Sparkles, Sounds.Magic.Sparkle));
        givePrize.If(IsDrawn(HEART), stand.AddPrize(_heart, -96, -366, Puff.Hearts, Sounds.Magic.Success));
        givePrize.If(IsDrawn(CROWN), stand.AddPrize(_crown, 0, -420, _crowns, Sounds.ToyMusic.Trumpet));
        Motions.EndOf(spin).Wire(givePrize.Execute);
    }

    /// <summary>
    /// Makes the wheel spin when a finger lets go of it. A field is drawn first, never the same one twice running, and the wheel then stops
    /// at that field.
    /// </summary>
    private static ActionTransform AddSpin(this Piece wheel)
    {
        ActionTransform spin = Motions.Turn(wheel, AngleOf(STAR), SPIN_SECONDS, EaseType.EaseOut); // each spin gets an angle of its own
        spin.m_transform.Rotation.mode = RotateMode.FullWay;

        // Drawing an angle also notes its index in this list. IsDrawn compares the index with the number of a field, so the fields must be
        // in the order of their numbers.
        DataHolderFloat fieldAngles = wheel.Add<DataHolderFloat>();
        fieldAngles.values = [AngleOf(STAR), AngleOf(HEART), AngleOf(CROWN)];
        DynamicGetObject drawnAngle = wheel.Add<DynamicGetObject>();
        drawnAngle.objectProvider = Wiring.Get(() => fieldAngles.GetRandomValue());

        wheel.Pulled().Event.WireCall(() => spin.Halt(finish: false)); // a finger stops the wheel where it is
        wheel.Released().Sounds(Sounds.Fair.LuckyWheel).Event
            .WireCall(() => spin.SetExecuteRotationValue(drawnAngle.Supplied<float>())).Wire(spin.Execute);
        return spin;
    }

    /// <summary>
    /// Returns the angle to which the wheel spins to stop at a field, clockwise from upright, with the whole turns on top.
    /// </summary>
    private static float AngleOf(int field) => WHOLE_TURNS * 360 - field * FIELD_ANGLE;

    /// <summary>Asks whether the wheel has stopped at a field.</summary>
    private static RawConditions.Block IsDrawn(int field) => When.Member((DataHolderFloat it) => it.currentIndex).OfSource.Is(field);

    /// <summary>Adds a place to which a balloon is tied when it is won. Until it is taken, there is no second one.</summary>
    /// <returns>The method that gives the balloon.</returns>
    private static Action AddPrize(this Piece stand, Asset<GameObject> balloon, float x, float y, Puff cheers, SoundAsset fanfare)
    {
        Rect noZone = default; // nobody can put anything there
        Holder place = new Holder(stand.AddGroup("Prize", x, y), noZone).ClosedToFingers();
        SimpleSpawner giver = place.Add<SimpleSpawner>();
        giver.items = [balloon.Value];
        giver.spawnTransform = giver.Transform;
        giver.spawnTimeLimit = 1; // at most one balloon a second
        giver.beginFallAfter = false; // the balloon stays tied
        giver.doNotDestroy = true;

        Switch won = stand.AddSwitch();
        won.TurnedOn.Puffs(cheers, 0, -300).Sounds(fanfare).Does(giver.SpawnItem).TurnsOff(won); // to be ready for the next time
        return won.State.Execute;
    }
}
