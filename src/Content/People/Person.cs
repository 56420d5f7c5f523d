using static SocketTagValues;

namespace Content;

/// <summary>
/// A person whom the child can carry about: a toy that sits, sleeps, wears clothes, holds things and has moods. This class puts the body,
/// the face and the first clothes together as a <see cref="CastMember"/> describes them.
/// </summary>
public sealed class Person
{
    // Pixels.
    private const float HEAD_HEIGHT = 140; // before a head is scaled
    private const float TOUCH_WIDTH = 132; // that of a head, however wide the hair is
    private const float SHADOW_RADIUS = 48;

    private const float LYING_ANGLE = 62; // degrees
    private const float OWN_LIGHT = 0.4f; // keeps the darkest face readable at night

    private readonly Figure _figure;

    public Person(CastMember who)
    {
        Who = who;
        PersonVoice voice = who.Kind.Voice;
        var stuff = new Stuff(SoundManager.DefaultDropSounds.Custom, voice.Hello, Sounds.Drop.Person);
        (Toy, (_figure, Face)) = Toy.WithParts(who.Name, stuff, look =>
        {
            var figure = new Figure(look, who.Kind, who.Skin);
            return (figure, figure.AddHead(look, who));
        });
        Toy.GameObject.Layer = LayerTable.CHARACTER_INTERACTIVE;
        Toy.Root.Glowing(OWN_LIGHT);
        Toy.SoundsWhenTapped(voice.Hello, voice.Giggle).WithShadowRadius(SHADOW_RADIUS).PickedUp.Sounds(voice.Whee, volume: 0.6f);
        _figure[CHARACTER_OUTFIT].GivenByFinger.Sounds(voice.Pleased);

        SetTouchArea();
        FitIntoFurniture();
        AddLimbs();
        Controller = AddController();
        SaveInOwnFile();
        if (who.Kind.IsBaby) SitUpInArms(Controller);
        Toy.Root.Washed().Does(Controller.Wash);
        ContextMenu moods = Toy.Root.AddMoodRing(Controller, Face, who.Kind);
        Toy.Tapped.Does(moods.Open);

        foreach (Wearable piece in who.Wears.SelectMany(worn => worn.Pieces)) Give(piece.Make(), piece.WornAt);
    }

    public CastMember Who { get; }

    public Toy Toy { get; }

    public CharacterController Controller { get; }

    public CharacterFace Face { get; }

    /// <summary>Finds a hand by the person's own side: their right hand is on the left of the picture.</summary>
    public Holder Hand(Side side) => _figure[Figure.HandTag(side)];

    /// <summary>Sets the mood that the face shows at first.</summary>
    public Person Feeling(CharacterEmotionType mood)
    {
        Face.currentEmotion = (int)mood;
        return this;
    }

    /// <summary>Puts a new toy of one picture into a hand.</summary>
    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    public Person Holds(Picture picture, Stuff stuff, float height = 0, Side side = Side.Left) =>
        Holds(Toy.FromPicture(picture, stuff, height), side);

    public Person Holds(ToyKind kind, Side side = Side.Left) => Holds(kind.New(), side);

    public Person Holds(Toy toy, Side side = Side.Left) => Give(toy, Figure.HandTag(side));

    /// <summary>Puts on a toy that isn't clothing, such as a flower. It goes into the socket of its <see cref="Toy.LatestTag"/>.</summary>
    public Person Wears(ToyKind kind) => Wears(kind.New());

    /// <inheritdoc cref="Wears(ToyKind)"/>
    public Person Wears(Toy toy) => Give(toy, toy.LatestTag);

    /// <summary>Puts a new baby on an arm.</summary>
    public Person Carries(CastMember baby, Side side = Side.Left)
    {
        var carried = new Person(baby);

        // A baby that a child hands over sits up by itself. This one is there from the beginning.
        carried.Controller.Init(force: true);
        carried.Controller.ChangeBodyState(CharacterState.Sitting);
        return Holds(carried.Toy, side);
    }

    /// <summary>
    /// Puts a toy into one socket of the body. People wander off with their things, so a thing that is thrown away in another place must
    /// come back there, and not where its owner was at first.
    /// </summary>
    private Person Give(Toy toy, SocketTag? place)
    {
        _figure[place].AddToy(toy);
        toy.Draggable.BelongToEveryRoom();
        return this;
    }

    /// <summary>Lets fingers find the person from the top of the head down to the feet.</summary>
    private void SetTouchArea()
    {
        float aboveHips = Who.Kind.TorsoHeight + HEAD_HEIGHT * Who.Kind.Rig.Number("head/scale");
        float belowHips = Who.Kind.LegLength;
        Rect body = Board.Box(0, (belowHips - aboveHips) / 2, TOUCH_WIDTH, aboveHips + belowHips);
        var touchBox = (BoxCollider2D)Toy.Draggable.draggableCollider;
        touchBox.Offset = body.Center;
        touchBox.Size = body.Size;
        Toy.Draggable.CalculateColliders(draggable: false, support: true); // fits only the foot to the new box
    }

    /// <summary>
    /// Lets the person sit on seats and lie in beds. Babies also go into cots, high chairs and arms. Some furniture has two of these tags.
    /// Then the one that is added last decides how people are placed.
    /// </summary>
    private void FitIntoFurniture()
    {
        // People turn about their hips to lie down, which moves the chin. This shift puts the chin back to where it was: on the pillow.
        Vector2 chin = Board.Offset(0, -Who.Kind.TorsoHeight);
        Vector2 shift = chin - Vector2.Transform(chin, Rotations.AboutZ(LYING_ANGLE));

        Toy.Bulky().FitsInto(AREA_CHARACTER_SITTING, AREA_CHARACTER_SITTING_ON_TOILET, AREA_CHARACTER_STANDING)
            .FitsInto(Lying(AREA_CHARACTER_SLEEPING), Lying(AREA_CHARACTER_LAYING_DOWN));
        if (Who.Kind.IsBaby)
        {
            Toy.FitsInto(AREA_CHARACTER_SITTING_BABY)
                .FitsInto(Lying(AREA_CHARACTER_SLEEPING_BABY), SittingOnArm(Side.Right), SittingOnArm(Side.Left));
        }

        // These two must come last, because they go before the tags above.
        Toy.FitsInto(Tags.BedSeenFromItsFoot).FitsInto(ChinInFaceHole());

        SocketHandlerTagData Lying(SocketTag? bed) =>
            new SocketHandlerTagData(bed).With(Effect.Rotation, LYING_ANGLE).With(Effect.Offset, shift.X, shift.Y);

        // A face hole, as in a painted board at a fair, has its socket where the chin goes. So the pivot, at the hips, goes below that.
        SocketHandlerTagData ChinInFaceHole() => new SocketHandlerTagData(Tags.FaceHole).With(Effect.Offset, -chin.X, -chin.Y);
    }

    /// <summary>Says how a baby sits on somebody's arm: on the forearm, with the hand in front of the baby.</summary>
    private static SocketHandlerTagData SittingOnArm(Side side)
    {
        const float SIZE = 0.85f; // at its full size, the baby's head would hide an eye of the person who carries it

        // Units from the hand.
        const float OUTWARDS = 0.05f;
        const float DOWN = 0.1f;

        // Only this circle round the baby's body counts for the hand. Otherwise, people would grab a baby by its head when it is merely put
        // down beside them. In units.
        const float BODY_RADIUS = 0.4f;
        const float BODY_ABOVE_HIPS = 0.2f;

        return new SocketHandlerTagData(Figure.HandTag(side))
            .WithDetectionCircle(0, BODY_ABOVE_HIPS, BODY_RADIUS)
            .With(Effect.Scale, SIZE, SIZE).With(Effect.Offset, OUTWARDS * (int)side, -DOWN);
    }

    /// <summary>Makes arms and legs swing while the person is carried or falls.</summary>
    private void AddLimbs()
    {
        // Degrees.
        const float LEG_SWING = 20; // to either side
        const float ARM_OUTWARDS = 64;
        const float ARM_INWARDS = 12;

        // How far a limb spreads in a fall: 1 is a quarter turn. Limbs on the left of the picture have negative values.
        const float LEG_SPREAD = 0.15f;
        const float ARM_SPREAD = 1;

        const float TURNING_SPEED = 9; // each second, a limb that comes to rest turns by this many times the angle that is left

        float armAngle = Who.Kind.Rig.Number("arm/rest");
        Limbs limbs = Toy.Look.Add<Limbs>();

        // Units that the body moves in a frame.
        limbs.minSpeedFactor = 0.04f; // below this, the limbs hang still
        limbs.maxSpeedFactor = 9; // above this, the limbs swing no faster

        // The right arm must be the second and the left arm the third: the framework finds them by their index to make people reach out.
        limbs.limbs =
        [
            Limb(_figure.RightLeg, restAngle: 0, -LEG_SWING, LEG_SWING, -LEG_SPREAD),
            Limb(_figure.RightArm, -armAngle, -ARM_OUTWARDS, ARM_INWARDS, -ARM_SPREAD),
            Limb(_figure.LeftArm, armAngle, -ARM_INWARDS, ARM_OUTWARDS, ARM_SPREAD),
            Limb(_figure.LeftLeg, restAngle: 0, -LEG_SWING, LEG_SWING, LEG_SPREAD),
        ];

        static Limbs.Module Limb(Piece limb, float restAngle, float lowestAngle, float highestAngle, float spread) =>
            new(limb.Transform, restAngle, lowestAngle, highestAngle, TURNING_SPEED, spread, mirrorInertia: false, discreetUpdate: true);
    }

    private CharacterController AddController()
    {
        CharacterController person = Toy.Root.Add<CharacterController>();
        person.characterData = Who.Kind;
        person.skinColor = Who.Skin;
        person.socketData = _figure.Sockets;
        person.underwearTorsoSprite = Who.Kind.Picture("vest");
        person.underwearPelvisSprite = Who.Kind.Picture("pants");
        return person;
    }

    /// <summary>
    /// Makes a baby sit whenever somebody takes it into their arms. The framework sits people down only on seats. It would leave the baby
    /// standing, with its limbs frozen in the middle of a swing.
    /// </summary>
    private void SitUpInArms(CharacterController baby) =>
        Toy.GivenTo(age: null).Event
            .WireCall(() => baby.ChangeBodyState(CharacterState.Sitting)).WireCall(() => baby.SetLimbsToDefault());

    /// <summary>Saves the person in a file of their own, so that they can be fetched into any place.</summary>
    private void SaveInOwnFile()
    {
        Shareable shared = Toy.Root.Add<Shareable>();
        shared.ShareOptions = ShareableFlags.Character;
        shared.shareableTag = Who.Tag.Value;
        Toy.Root.Add<CharacterClone>().characterTag = Who.Tag;
    }
}
