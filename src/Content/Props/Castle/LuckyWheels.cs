using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// A wheel of luck, which a finger turns and lets spin. It stops at a star, a heart or a crown, and gives a balloon of that shape.
/// </summary>
public static class LuckyWheels
{
    private const string WHEEL = "Lucky wheel";
    private const float SPIN_SECONDS = 2.6f;
    private const int WHOLE_TURNS = 3;
    private const int FIELD_ANGLE = 60; // degrees from one field to the next

    private static readonly Asset<GameObject> _star = FairStalls.StarBalloon.Template("Lucky balloon star");
    private static readonly Asset<GameObject> _heart = FairStalls.HeartBalloon.Template("Lucky balloon heart");
    private static readonly Asset<GameObject> _crown = FairStalls.CrownBalloon.Template("Lucky balloon crown");

    private static readonly Fitting _turning = Fitting.AtEachVisit<HandTurned>(WHEEL, (_, _) => { });

    private static readonly Puff _crowns = new("Crowns", new(Icons.Crown) { Count = 5, Speed = 2.2f, Gravity = 0.25f, Fan = 60 });

    public static void AddLuckyWheel(this Stage room, float x, float y)
    {
        Piece stand = room.Stand(WHEEL, x, y, shadow: 74).Glowing(0.5f).Layers(LuckyWheelStand);
        Piece wheel = stand.Thing("Wheel", 0, -206).Layers(LuckyWheel).FindableAs(WHEEL);
        stand.Put(LuckyWheelPointer, 0, -314);

        ActionTransform spin = Motions.Turn(wheel, WHOLE_TURNS * 360, SPIN_SECONDS, EaseType.EaseOut);
        spin.m_transform.Rotation.mode = RotateMode.FullWay;
        DataHolderFloat fieldAngles = wheel.Add<DataHolderFloat>();
        fieldAngles.values = [AngleOf(0), AngleOf(1), AngleOf(2)];
        DynamicGetObject drawnAngle = wheel.Add<DynamicGetObject>();
        drawnAngle.objectProvider = Wiring.Get(() => fieldAngles.GetRandomValue());

        wheel.Pulled().Event.WireCall(() => spin.Halt(finish: false));
        wheel.Released().Sounds(Sounds.Fair.LuckyWheel).Event
            .WireCall(() => spin.SetExecuteRotationValue(drawnAngle.Supplied<float>())).Wire(spin.Execute);

        ActionConditions prizes = wheel.Add<ActionConditions>(); // fulfils the case of the field that was drawn
        Switch starWon = stand.AddPrize(_star, -142, -262, Puff.Sparkles, Sounds.Magic.Sparkle);
        prizes.If(IsDrawn(0), starWon.State.Execute);
        Switch heartWon = stand.AddPrize(_heart, -96, -366, Puff.Hearts, Sounds.Magic.Success);
        prizes.If(IsDrawn(1), heartWon.State.Execute);
        Switch crownWon = stand.AddPrize(_crown, 0, -420, _crowns, Sounds.Play.Trumpet);
        prizes.If(IsDrawn(2), crownWon.State.Execute);
        (spin.m_transform.ExecuteEnded ??= new()).Wire(prizes.Execute);
    }

    /// <summary>How far the wheel spins to stop at a field.</summary>
    private static float AngleOf(int field) => WHOLE_TURNS * 360 - field * FIELD_ANGLE;

    private static RawConditions.Block IsDrawn(int field) => When.Member((DataHolderFloat it) => it.currentIndex).OfSource.Is(field);

    /// <summary>Adds a place to which a balloon is tied when it is won. Until it is taken, there is no second one.</summary>
    /// <returns>What has to be turned on when the balloon is won.</returns>
    private static Switch AddPrize(this Piece stand, Asset<GameObject> balloon, float x, float y, Puff cheers, SoundAsset fanfare)
    {
        Holder place = new Holder(stand.Thing("Prize", x, y), default(Rect)).ClosedToFingers();
        SimpleSpawner giver = place.Add<SimpleSpawner>();
        giver.items = [balloon.Value];
        giver.spawnTransform = giver.Transform;
        giver.spawnTimeLimit = 1;
        giver.beginFallAfter = false;
        giver.doNotDestroy = true;

        Switch won = stand.Switch();
        won.TurnedOn.Puffs(cheers, 0, -300).Sounds(fanfare).Does(giver.SpawnItem).TurnsOff(won);
        return won;
    }
}
