using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>Two crabs who fence with whatever is put into their claws: swords, bananas, fish.</summary>
public static class CrabDuels
{
    private const string DUEL = "Duelling crabs";
    private const string RED = "Duelling crabs/Red claw";
    private const string BLUE = "Duelling crabs/Blue claw";
    private const string FIRST_SPARK = "Duelling crabs/First spark";
    private const string SECOND_SPARK = "Duelling crabs/Second spark";
    private const float AT_REST = 14; // degrees
    private const float BEAT = 0.35f; // seconds between two blows
    private const int BLOWS = 6;

    private static readonly Asset<AnimatorController> _fencing = new("Animations/Duelling crabs", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip(CorvelleFirstDuelingSwords.AT_REST)
            .Angle("Red arm", (0, AT_REST)).Angle("Blue arm", (0, -AT_REST)).Active("Spark", (0, false)));
        controller.AddState(Fencing());
        return controller;
    });

    private static readonly Fitting _duelling = Fitting.Of<CorvelleFirstDuelingSwords>(DUEL, (duel, props) =>
    {
        duel.sockets = [props.Find<Socket>(RED), props.Find<Socket>(BLUE)];
        duel.firstSpark = props.Find<ActionParticleSystemControl>(FIRST_SPARK);
        duel.secondSpark = props.Find<ActionParticleSystemControl>(SECOND_SPARK);
        duel.sound = Sounds.ShipDeck.Duel;
    });

    public static (Holder Red, Holder Blue) AddCrabDuel(this Stage room, float x, float y)
    {
        Piece duel = room.Stand(DUEL, x, y, shadow: 200).Marked(DUEL);
        duel.Thing("Stand").Layers(DuelStand).Answers(Sounds.Tap.Wood);
        duel.Thing("Red crab", -106, -62).Layers(DuelCrabRed).Eats().Answers(Sounds.Toy.Squeak);
        duel.Thing("Blue crab", 106, -62).Layers(DuelCrabBlue).Eats().Answers(Sounds.Toy.Squeak);
        Holder red = duel.AddArm("Red", RED, -1, DuelArmRedBack, DuelArmRedFront);
        Holder blue = duel.AddArm("Blue", BLUE, 1, DuelArmBlueBack, DuelArmBlueFront);

        duel.Put(DuelSpark1, 0, -224).Named("Spark").Glowing().Hidden();
        duel.AddSparks("First spark", FIRST_SPARK);
        duel.AddSparks("Second spark", SECOND_SPARK);
        duel.Add<Animator>().Controller = _fencing;
        return (red, blue);
    }

    private static Holder AddArm(this Piece duel, string name, string mark, int side, Picture back, Picture front)
    {
        Piece arm = duel.Thing($"{name} arm", 64 * side, -96).Layers(back).Turned(AT_REST * side);
        Piece grip = arm.Thing("Claw", -52 * side, -14).Turned(-30 * side).Marked(mark);
        Rect zone = Board.Box(30 * side, -20, 100, 110); // wider than the other one's sword, which covers the claw
        Holder claw = new Holder(grip, zone, SocketTagValues.CHARACTER_HAND_RIGHT).Sounding(Sounds.Handle.Snap);
        arm.Put(front);
        return claw;
    }

    private static void AddSparks(this Piece duel, string name, string mark)
    {
        Piece source = duel.Thing(name, 0, -224).Marked(mark);
        Puff.Sparkles.AddTo(source).autoCreate = true;
        source.Add<ActionParticleSystemControl>();
    }

    private static AnimationClip Fencing()
    {
        var clip = new AnimationClip(CorvelleFirstDuelingSwords.DUEL);
        var red = new List<Key<float>> { (0, AT_REST) };
        var blue = new List<Key<float>> { (0, -AT_REST) };
        var sparks = new List<Key<bool>> { (0, false) };
        for (int blow = 0; blow < BLOWS; blow++)
        {
            float hit = 0.3f + blow * BEAT;
            (float high, float low) = blow % 2 == 0 ? (46, 10) : (10, 46);
            red.AddRange([(hit - 0.15f, high), (hit, AT_REST, Ease.InQuad)]);
            blue.AddRange([(hit - 0.15f, -low), (hit, -AT_REST, Ease.InQuad)]);
            sparks.AddRange([(hit, true), (hit + 0.12f, false)]);
            string spark = blow % 2 == 0
                ? nameof(CorvelleFirstDuelingSwords.PlayFirstPs) : nameof(CorvelleFirstDuelingSwords.PlaySecondPs);
            clip.Call(hit, spark);
        }
        clip.Angle("Red arm", [.. red]).Angle("Blue arm", [.. blue]).Active("Spark", [.. sparks]);
        clip.Sprite("Spark", (0, DuelSpark1.Value), (0.3f + BEAT - 0.05f, DuelSpark2.Value), (0.3f + 2 * BEAT - 0.05f, DuelSpark3.Value));
        return clip.Call(0.3f + BLOWS * BEAT, nameof(CorvelleFirstDuelingSwords.AnimationCompleted));
    }
}
