using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>Two crabs that fence with whatever is put into their claws: swords, bananas or fish.</summary>
public static class CrabDuels
{
    // The names by which the duel finds its parts.
    private const string DUEL = "Duelling crabs";
    private const string RED_CLAW = "Duelling crabs/Red claw";
    private const string BLUE_CLAW = "Duelling crabs/Blue claw";
    private const string FIRST_SPARK = "Duelling crabs/First spark";
    private const string SECOND_SPARK = "Duelling crabs/Second spark";

    // The names of the parts that the animation moves.
    private const string RED_ARM = "Red arm";
    private const string BLUE_ARM = "Blue arm";
    private const string SPARK = "Spark";

    private const float SPARK_Y = -224; // pixels from the foot: where the weapons meet

    // Angles of the red arm, in degrees. The blue arm has the same ones the other way round.
    private const float RESTING_ANGLE = 14; // also when the weapons meet
    private const float HIGH_ANGLE = 46;
    private const float LOW_ANGLE = 10;

    private const int BLOWS = 6;
    private const float FIRST_BLOW = 0.3f; // seconds after the duel has begun
    private const float SECONDS_BETWEEN_BLOWS = 0.35f;

    private static readonly Asset<AnimatorController> _fencing = new("Animations/Duelling crabs", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip(CorvelleFirstDuelingSwords.RESTING_STATE)
            .Angle(RED_ARM, (0, RESTING_ANGLE)).Angle(BLUE_ARM, (0, -RESTING_ANGLE)).Active(SPARK, (0, false)));
        controller.AddState(Fencing());
        return controller;
    });

    private static readonly Fitting _duelling = Fitting.AtEachVisit<CorvelleFirstDuelingSwords>(DUEL, (duel, props) =>
    {
        duel.sockets = [props.Find<Socket>(RED_CLAW), props.Find<Socket>(BLUE_CLAW)];
        duel.firstSpark = props.Find<ActionParticleSystemControl>(FIRST_SPARK);
        duel.secondSpark = props.Find<ActionParticleSystemControl>(SECOND_SPARK);
        duel.sound = Sounds.ShipDeck.Duel;
    });

    /// <returns>The claws, which hold the weapons.</returns>
    public static (Holder Red, Holder Blue) AddCrabDuel(this Stage room, float x, float y)
    {
        Piece duel = room.AddFurniture(DUEL, x, y, shadowRadius: 200).FindableAs(DUEL);
        duel.AddGroup("Stand").Layers(DuelStand).WobblesWhenPressed(Sounds.Tap.Wood);
        duel.AddGroup("Red crab", -106, -62).Layers(DuelCrabRed).Eats().WobblesWhenPressed(Sounds.Toy.Squeak);
        duel.AddGroup("Blue crab", 106, -62).Layers(DuelCrabBlue).Eats().WobblesWhenPressed(Sounds.Toy.Squeak);
        Holder redClaw = duel.AddArm(RED_ARM, RED_CLAW, side: -1, DuelArmRedBack, DuelArmRedFront);
        Holder blueClaw = duel.AddArm(BLUE_ARM, BLUE_CLAW, side: 1, DuelArmBlueBack, DuelArmBlueFront);

        duel.Put(DuelSpark1, 0, SPARK_Y).Named(SPARK).Glowing().Hidden();
        duel.AddSparks("First spark", FIRST_SPARK);
        duel.AddSparks("Second spark", SECOND_SPARK);
        duel.Add<Animator>().Controller = _fencing;
        return (redClaw, blueClaw);
    }

    /// <param name="mark">The name by which the duel finds the claw.</param>
    /// <param name="side">-1 for the crab on the left, 1 for the one on the right.</param>
    /// <returns>The claw.</returns>
    private static Holder AddArm(this Piece duel, string name, string mark, int side, Picture back, Picture front)
    {
        Piece arm = duel.AddGroup(name, 64 * side, -96).Layers(back).Turned(RESTING_ANGLE * side);
        Piece grip = arm.AddGroup("Claw", -52 * side, -14).Turned(-30 * side).FindableAs(mark);
        Rect zone = Board.Box(30 * side, -20, width: 100, height: 110); // wide, because the other crab's sword covers the claw
        Holder claw = new Holder(grip, zone, SocketTagValues.CHARACTER_HAND_RIGHT).ReceivesWithSound(Sounds.Handling.Snap);
        arm.Put(front);
        return claw;
    }

    private static void AddSparks(this Piece duel, string name, string mark)
    {
        Piece source = duel.AddGroup(name, 0, SPARK_Y).FindableAs(mark);
        Puff.Sparkles.AddTo(source).autoCreate = true;
        source.Add<ActionParticleSystemControl>();
    }

    /// <summary>
    /// Lets the crabs swing their weapons against each other. Each blow is a high one for one crab and a low one for the other.
    /// </summary>
    private static AnimationClip Fencing()
    {
        var clip = new AnimationClip(CorvelleFirstDuelingSwords.DUEL_STATE);
        var redAngles = new List<Key<float>> { (0, RESTING_ANGLE) };
        var blueAngles = new List<Key<float>> { (0, -RESTING_ANGLE) };
        var sparks = new List<Key<bool>> { (0, false) };
        for (int blow = 0; blow < BLOWS; blow++)
        {
            bool isRedHigh = blow % 2 == 0;
            float time = TimeOfBlow(blow);
            float raised = time - 0.15f;
            redAngles.AddRange([(raised, isRedHigh ? HIGH_ANGLE : LOW_ANGLE), (time, RESTING_ANGLE, Ease.InQuad)]);
            blueAngles.AddRange([(raised, isRedHigh ? -LOW_ANGLE : -HIGH_ANGLE), (time, -RESTING_ANGLE, Ease.InQuad)]);
            sparks.AddRange([(time, true), (time + 0.12f, false)]);
            string playSparks = isRedHigh
                ? nameof(CorvelleFirstDuelingSwords.PlayFirstPs) : nameof(CorvelleFirstDuelingSwords.PlaySecondPs);
            clip.Call(time, playSparks);
        }
        clip.Angle(RED_ARM, [.. redAngles]).Angle(BLUE_ARM, [.. blueAngles]).Active(SPARK, [.. sparks]);

        // The first two sparks have a picture each, and all later ones share a third.
        clip.Sprite(SPARK, (0, DuelSpark1.Value), (TimeOfBlow(1) - 0.05f, DuelSpark2.Value), (TimeOfBlow(2) - 0.05f, DuelSpark3.Value));
        return clip.Call(TimeOfBlow(BLOWS), nameof(CorvelleFirstDuelingSwords.AnimationCompleted));
    }

    private static float TimeOfBlow(int blow) => FIRST_BLOW + blow * SECONDS_BETWEEN_BLOWS;
}
