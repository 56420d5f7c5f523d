using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>Two crabs that fence with whatever is put into their claws: swords, bananas or fish.</summary>
/// <remarks>
/// A duel is a clip, which <see cref="CorvelleFirstDuelingSwords"/> plays at a tap. The clip moves both arms. At each blow, it shows a
/// flash and calls the component, which lets sparks fly from one of two sources by turns. At its end, the clip tells the component that the
/// duel is over.
/// </remarks>
public static class CrabDuels
{
    private const string DUEL = "Duelling crabs"; // the name by which the duel is found at each visit
    private const string FLASH = "Spark"; // the name by which the animation finds the picture of the flash

    // The names by which the two sources of sparks are found at each visit.
    private const string FIRST_SPARKS = "Duelling crabs/First spark";
    private const string SECOND_SPARKS = "Duelling crabs/Second spark";

    private const float SPARK_Y = -224; // pixels from the foot: where the weapons meet

    // How far the arms are raised, in degrees.
    private const float MEETING_ANGLE = 14; // at rest, and when the weapons meet
    private const float HIGH_ANGLE = 46;
    private const float LOW_ANGLE = 10;

    private const int BLOWS = 6;
    private const float SECONDS_TO_FIRST_BLOW = 0.3f;
    private const float SECONDS_BETWEEN_BLOWS = 0.35f;
    private const float SWING_SECONDS = 0.15f; // from a raised arm to the blow
    private const float FLASH_SECONDS = 0.12f;

    private static readonly Crab _red = new(ArmName: "Red arm", ClawMark: "Duelling crabs/Red claw", Side: -1);
    private static readonly Crab _blue = new(ArmName: "Blue arm", ClawMark: "Duelling crabs/Blue claw", Side: 1);

    private static readonly Asset<AnimatorController> _fencing = new("Animations/Duelling crabs", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(Resting());
        controller.AddState(Fencing());
        return controller;
    });

    // The component that starts the duel isn't saved. The game finds this field by its type, and adds the component at each visit.
    private static readonly Fitting _duelling = Fitting.AtEachVisit<CorvelleFirstDuelingSwords>(DUEL, (duel, props) =>
    {
        duel.sockets = [props.Find<Socket>(_red.ClawMark), props.Find<Socket>(_blue.ClawMark)];
        duel.firstSpark = props.Find<ActionParticleSystemControl>(FIRST_SPARKS);
        duel.secondSpark = props.Find<ActionParticleSystemControl>(SECOND_SPARKS);
        duel.sound = Sounds.ShipDeck.Duel;
    });

    /// <summary>Adds the crabs on their stand, with its foot at this position.</summary>
    /// <returns>The claws, which hold the weapons.</returns>
    public static (Holder Red, Holder Blue) AddCrabDuel(this Stage room, float x, float y)
    {
        Piece duel = room.AddFurniture(DUEL, x, y, shadowRadius: 200).FindableAs(DUEL);
        duel.AddGroup("Stand").Layers(DuelStand).WobblesWhenPressed(Sounds.Tap.Wood);
        duel.AddGroup("Red crab", -106, -62).Layers(DuelCrabRed).Eats().WobblesWhenPressed(Sounds.Toy.Squeak);
        duel.AddGroup("Blue crab", 106, -62).Layers(DuelCrabBlue).Eats().WobblesWhenPressed(Sounds.Toy.Squeak);
        Holder redClaw = duel.AddArm(_red, DuelArmRedBack, DuelArmRedFront);
        Holder blueClaw = duel.AddArm(_blue, DuelArmBlueBack, DuelArmBlueFront);

        duel.Put(DuelSpark1, 0, SPARK_Y).Named(FLASH).Glowing().Hidden();
        duel.AddSparks("First spark", FIRST_SPARKS);
        duel.AddSparks("Second spark", SECOND_SPARKS);
        duel.Add<Animator>().Controller = _fencing;
        return (redClaw, blueClaw);
    }

    /// <returns>The claw at the end of the arm.</returns>
    private static Holder AddArm(this Piece duel, Crab crab, Picture back, Picture front)
    {
        int side = crab.Side; // the numbers are those of the right crab, whose arm reaches to the left; the left crab is mirrored
        Piece arm = duel.AddGroup(crab.ArmName, 64 * side, -96).Layers(back).Turned(side * MEETING_ANGLE);
        Piece grip = arm.AddGroup("Claw", -52 * side, -14).Turned(-30 * side).FindableAs(crab.ClawMark);
        Rect zone = Board.Box(30 * side, -20, width: 100, height: 110); // wide, because the other crab's sword covers the claw
        Holder claw = new Holder(grip, zone, SocketTagValues.CHARACTER_HAND_RIGHT).ReceivesWithSound(Sounds.Handling.Snap);
        arm.Put(front);
        return claw;
    }

    /// <summary>Adds a source of sparks where the weapons meet.</summary>
    /// <param name="mark">The name by which the source is found at each visit.</param>
    private static void AddSparks(this Piece duel, string name, string mark)
    {
        Piece source = duel.AddGroup(name, 0, SPARK_Y).FindableAs(mark);
        Puff.Sparkles.AddTo(source).autoCreate = true;
        source.Add<ActionParticleSystemControl>();
    }

    private static AnimationClip Resting() => new AnimationClip(CorvelleFirstDuelingSwords.RESTING_STATE)
        .Angle(_red.ArmName, (0, _red.ArmAngle(MEETING_ANGLE)))
        .Angle(_blue.ArmName, (0, _blue.ArmAngle(MEETING_ANGLE)))
        .Active(FLASH, (0, false));

    /// <summary>
    /// Makes the clip in which the crabs swing their weapons against each other. Each blow is a high one for one crab and a low one for the
    /// other.
    /// </summary>
    private static AnimationClip Fencing()
    {
        const string FIRST_SPARKS_FLY = nameof(CorvelleFirstDuelingSwords.PlayFirstPs);
        const string SECOND_SPARKS_FLY = nameof(CorvelleFirstDuelingSwords.PlaySecondPs);
        const string DUEL_ENDS = nameof(CorvelleFirstDuelingSwords.AnimationCompleted);

        var clip = new AnimationClip(CorvelleFirstDuelingSwords.DUEL_STATE);
        for (int blow = 0; blow < BLOWS; blow++)
            clip.Call(TimeOfBlow(blow), blow % 2 == 0 ? FIRST_SPARKS_FLY : SECOND_SPARKS_FLY); // by turns
        clip.Angle(_red.ArmName, Swings(_red, beginsHigh: true));
        clip.Angle(_blue.ArmName, Swings(_blue, beginsHigh: false));
        AddFlashes(clip);
        float end = TimeOfBlow(BLOWS); // when the next blow would come
        return clip.Call(end, DUEL_ENDS);
    }

    /// <summary>Returns the angles of an arm, which is raised before each blow: high and low by turns.</summary>
    private static Key<float>[] Swings(Crab crab, bool beginsHigh)
    {
        List<Key<float>> angles = [(0, crab.ArmAngle(MEETING_ANGLE))];
        bool isHigh = beginsHigh;
        for (int blow = 0; blow < BLOWS; blow++)
        {
            float time = TimeOfBlow(blow);
            angles.Add((time - SWING_SECONDS, crab.ArmAngle(isHigh ? HIGH_ANGLE : LOW_ANGLE)));
            angles.Add((time, crab.ArmAngle(MEETING_ANGLE), Ease.InQuad));
            isHigh = !isHigh;
        }
        return [.. angles];
    }

    /// <summary>Shows a flash at each blow. The first two blows have a picture each, and all later ones share a third.</summary>
    private static void AddFlashes(AnimationClip clip)
    {
        const float CHANGE_SECONDS = 0.05f; // from a change of the hidden picture to the blow at which it is shown

        List<Key<bool>> flashes = [(0, false)];
        for (int blow = 0; blow < BLOWS; blow++)
        {
            flashes.Add((TimeOfBlow(blow), true));
            flashes.Add((TimeOfBlow(blow) + FLASH_SECONDS, false));
        }
        clip.Active(FLASH, [.. flashes]);
        clip.Sprite(FLASH,
            (0, DuelSpark1.Value),
            (TimeOfBlow(1) - CHANGE_SECONDS, DuelSpark2.Value),
            (TimeOfBlow(2) - CHANGE_SECONDS, DuelSpark3.Value));
    }

    /// <summary>Returns when a blow falls, in seconds from the beginning of the duel.</summary>
    private static float TimeOfBlow(int blow) => SECONDS_TO_FIRST_BLOW + blow * SECONDS_BETWEEN_BLOWS;

    /// <summary>One of the two crabs.</summary>
    /// <param name="ArmName">The name by which the animation finds the arm.</param>
    /// <param name="ClawMark">The name by which the claw is found at each visit.</param>
    /// <param name="Side">-1 for the crab on the left, 1 for the one on the right.</param>
    private sealed record Crab(string ArmName, string ClawMark, int Side)
    {
        /// <summary>
        /// Returns the angle of this crab's arm in an animation, which counts angles counter-clockwise.
        /// </summary>
        /// <param name="raisedBy">How far the arm is raised, in degrees.</param>
        public float ArmAngle(float raisedBy) => -Side * raisedBy;
    }
}
