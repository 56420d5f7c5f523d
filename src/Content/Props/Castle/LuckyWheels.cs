using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// A wheel of luck. It goes round with a finger, and spins on when that leaves. It comes to rest at a star, a heart or a crown, and
/// gives a balloon of that shape.
/// </summary>
public static class LuckyWheels
{
    private const string WHEEL = "Lucky wheel";
    private const float TURNS_FOR = 2.6f; // seconds
    private const int WHOLE_TURNS = 3;
    private const int A_FIELD = 60;

    private static readonly Asset<GameObject> _star = FairStalls.StarBalloon.Template("Lucky balloon star");
    private static readonly Asset<GameObject> _heart = FairStalls.HeartBalloon.Template("Lucky balloon heart");
    private static readonly Asset<GameObject> _crown = FairStalls.CrownBalloon.Template("Lucky balloon crown");

    private static readonly Fitting _turning = Fitting.Of<HandTurned>(WHEEL, (_, _) => { });

    private static readonly Puff _crowns = new("Crowns", new(Icons.Crown) { Count = 5, Speed = 2.2f, Gravity = 0.25f, Fan = 60 });

    public static void AddLuckyWheel(this Stage room, float x, float y)
    {
        Piece stand = room.Stand(WHEEL, x, y, shadow: 74).Glowing(0.5f).Layers(LuckyWheelStand);
        Piece wheel = stand.Thing("Wheel", 0, -206).Layers(LuckyWheel).Marked(WHEEL);
        stand.Put(LuckyWheelPointer, 0, -314);

        ActionTransform spin = Motions.Turn(wheel, WHOLE_TURNS * 360, TURNS_FOR, EaseType.EaseOut);
        spin.m_transform.Rotation.mode = RotateMode.FullWay;
        DataHolderFloat fields = wheel.Add<DataHolderFloat>();
        fields.values = [.. Enumerable.Range(0, 3).Select(field => (float)(WHOLE_TURNS * 360 - field * A_FIELD))];
        DynamicGetObject drawn = wheel.Add<DynamicGetObject>();
        drawn.objectProvider = Wiring.Get(() => fields.GetRandomValue());

        wheel.Pulled().Event.WireCall(() => spin.Halt(finish: false));
        wheel.Released().Sounds(Sounds.Fair.LuckyWheel).Event
            .WireCall(() => spin.SetExecuteRotationValue(drawn.Supplied<float>())).Wire(spin.Execute);
        ActionConditions luck = wheel.Add<ActionConditions>();
        Wins(0, Puff.Sparkles, Sounds.Magic.Sparkle, _star, -142, -262);
        Wins(1, Puff.Hearts, Sounds.Magic.Success, _heart, -96, -366);
        Wins(2, _crowns, Sounds.Play.Trumpet, _crown, 0, -420);
        (spin.m_transform.ExecuteEnded ??= new()).Wire(luck.Execute);

        void Wins(int field, Puff cheers, SoundAsset fanfare, Asset<GameObject> prize, float prizeX, float prizeY)
        {
            // Tied there until it is taken, and only then is there another one.
            SimpleSpawner giver = new Holder(stand.Thing("Prize", prizeX, prizeY), default(Rect)).Closed().Add<SimpleSpawner>();
            giver.items = [prize.Value];
            giver.spawnTransform = giver.Transform;
            giver.spawnTimeLimit = 1;
            giver.beginFallAfter = false;
            giver.doNotDestroy = true;

            Switch won = stand.Switch();
            won.TurnedOn.Puffs(cheers, 0, -300).Sounds(fanfare).Does(giver.SpawnItem).TurnsOff(won);
            luck.AddCase(When.Member((DataHolderFloat it) => it.currentIndex).OfSource.Is(field))
                .executeEvents.Wire(won.State.Execute);
        }
    }
}
