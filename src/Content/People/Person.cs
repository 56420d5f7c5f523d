using static SocketTagValues;

namespace Content;

/// <summary>A member of the cast, put together and dressed: a toy that sits, sleeps, holds things and has moods.</summary>
public sealed class Person
{
    private const float HEAD_HEIGHT = 140;
    private const float WIDTH = 132;
    private const float SHADOW = 48;
    private const float ON_THE_PILLOW = 62; // degrees
    private const float OWN_LIGHT = 0.4f; // keeps the darkest face readable at night

    private Figure _figure = null!;

    public Person(CastMember who)
    {
        Who = who;
        PersonVoice voice = who.Kind.Voice;
        Toy = new Toy(who.Name, new Stuff(SoundManager.DefaultDropSounds.Custom, voice.Hello, Sounds.Drop.Person), look =>
        {
            _figure = new Figure(look, who.Kind, who.Skin);
            Face = _figure.AddHead(look, who);
        });
        Toy.GameObject.Layer = LayerTable.CHARACTER_INTERACTIVE;
        Toy.Root.Glowing(OWN_LIGHT);
        Toy.Says(voice.Hello, voice.Giggle).StandingOn(SHADOW).PickedUp.Sounds(voice.Whee, volume: 0.6f);
        _figure[CHARACTER_OUTFIT].GivenByFinger.Sounds(voice.Pleased);

        FitToTheFinger();
        FitToFurniture();
        AddLimbs();
        Controller = AddController();
        AddFile();
        if (who.Kind.IsBaby) SitUpOnAnArm(Controller);
        Toy.Root.Washed().Does(Controller.Wash);
        Toy.Tapped.Does(Toy.Root.AddMoodRing(Controller, Face, who.Kind).Open);
        foreach (Wearable piece in who.Wears.SelectMany(worn => worn.Pieces)) Give(piece.Make(), piece.WornAt);
    }

    public CastMember Who { get; }

    public Toy Toy { get; }

    public CharacterController Controller { get; }

    public CharacterFace Face { get; private set; } = null!;

    /// <summary>Their own right hand is on the left of the picture.</summary>
    public Holder Hand(Side side) => _figure[Figure.HandTag(side)];

    public Person Feeling(CharacterEmotionType mood)
    {
        Face.currentEmotion = (int)mood;
        return this;
    }

    public Person Holds(Picture picture, Stuff stuff, float height = 0, Side side = Side.Left) =>
        Holds(Toy.Loose(picture, stuff, height), side);

    public Person Holds(ToyKind kind, Side side = Side.Left) => Holds(kind.New(), side);

    public Person Holds(Toy toy, Side side = Side.Left) => Give(toy, Figure.HandTag(side));

    /// <summary>Puts a toy on that is no clothing, into the first socket that it has a tag for.</summary>
    public Person Wears(ToyKind kind) => Wears(kind.New());

    /// <inheritdoc cref="Wears(ToyKind)"/>
    public Person Wears(Toy toy) => Give(toy, toy.Handler.tagData[0].tag);

    /// <summary>A baby on the arm.</summary>
    public Person Carries(CastMember baby, Side side = Side.Left)
    {
        var carried = new Person(baby);
        carried.Controller.Init(force: true); // nobody hands it over, so it is sat up here
        carried.Controller.ChangeBodyState(CharacterState.Sitting);
        return Holds(carried.Toy, side);
    }

    // People wander off, and what they had at first must not wait for them once it is thrown away.
    private Person Give(Toy toy, SocketTag? place)
    {
        _figure[place].Take(toy);
        toy.Draggable.BelongToEveryRoom();
        return this;
    }

    // As wide as the head, however wide the hair is.
    private void FitToTheFinger()
    {
        float above = Who.Kind.TorsoHeight + HEAD_HEIGHT * Who.Kind.Rig.Number("head/scale");
        float below = Who.Kind.LegLength;
        Rect body = Board.Box(0, (below - above) / 2, WIDTH, above + below);
        var box = (BoxCollider2D)Toy.Draggable.draggableCollider;
        box.Offset = body.Center;
        box.Size = body.Size;
        Toy.Draggable.CalculateColliders(draggable: false, support: true);
    }

    private void FitToFurniture()
    {
        // A bed lowers the hips until an upright chin is on the pillow; this brings the chin back there once they are turned.
        Vector2 chin = Board.Offset(0, -Who.Kind.TorsoHeight);
        Vector2 shift = chin - Vector2.Transform(chin, Rotations.AboutZ(ON_THE_PILLOW));

        Toy.Bulky().Tagged(AREA_CHARACTER_SITTING, AREA_CHARACTER_SITTING_ON_TOILET, AREA_CHARACTER_STANDING)
            .Tagged(Lying(AREA_CHARACTER_SLEEPING), Lying(AREA_CHARACTER_LAYING_DOWN));
        if (Who.Kind.IsBaby)
        {
            Toy.Tagged(AREA_CHARACTER_SITTING_BABY)
                .Tagged(Lying(AREA_CHARACTER_SLEEPING_BABY), OnTheArm(Side.Right), OnTheArm(Side.Left));
        }
        // Last, to count before the other tags of that bed or seat.
        Toy.Tagged(Tags.BedSeenFromItsFoot).Tagged(new SocketHandlerTagData(Tags.FaceHole).With(Effect.Offset, -chin.X, -chin.Y));

        SocketHandlerTagData Lying(SocketTag? bed) =>
            new SocketHandlerTagData(bed).With(Effect.Rotation, ON_THE_PILLOW).With(Effect.Offset, shift.X, shift.Y);
    }

    private static SocketHandlerTagData OnTheArm(Side side)
    {
        const float SIZE = 0.85f; // or its head would hide the carrier's eye
        const float BODY_RADIUS = 0.8f;
        const float BODY_ABOVE_HIPS = 0.2f;
        // Units, so that it sits on the forearm, and the hand lies before it.
        const float OUTWARDS = 0.05f;
        const float LOWER = 0.1f;

        // Noticed only by its body: a baby that is merely put down beside somebody is not snatched up by its head.
        return new SocketHandlerTagData(Figure.HandTag(side))
            .With(Effect.DetectionRadius, BODY_RADIUS).With(Effect.DetectionOffset, 0, BODY_ABOVE_HIPS)
            .With(Effect.Scale, SIZE, SIZE).With(Effect.Offset, OUTWARDS * (int)side, -LOWER);
    }

    private void AddLimbs()
    {
        const float SPEED = 9;
        const float LEG_SWING = 20;
        const float LEG_SPREAD = 0.15f;
        const float ARM_OUT = 64;
        const float ARM_IN = 12;
        float rest = Who.Kind.Rig.Number("arm/rest");
        Limbs limbs = Toy.Look.Add<Limbs>();
        limbs.minSpeedFactor = 0.04f;
        limbs.maxSpeedFactor = 9;

        // The arms must be the second and the third.
        limbs.limbs =
        [
            Limb(_figure.RightLeg, 0, -LEG_SWING, LEG_SWING, -LEG_SPREAD),
            Limb(_figure.RightArm, -rest, -ARM_OUT, ARM_IN, -1),
            Limb(_figure.LeftArm, rest, -ARM_IN, ARM_OUT, 1),
            Limb(_figure.LeftLeg, 0, -LEG_SWING, LEG_SWING, LEG_SPREAD),
        ];

        static Limbs.Module Limb(Piece limb, float rest, float from, float to, float balance) =>
            new(limb.Transform, rest, from, to, SPEED, balance, mirrorInertia: false, discreetUpdate: true);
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

    // A hand is no seat, so the controller leaves the baby standing, with its limbs frozen in mid-swing.
    private void SitUpOnAnArm(CharacterController baby) =>
        Toy.GivenTo(age: null).Event
            .WireCall(() => baby.ChangeBodyState(CharacterState.Sitting)).WireCall(() => baby.SetLimbsToDefault());

    private void AddFile()
    {
        Shareable shared = Toy.Root.Add<Shareable>();
        shared.ShareOptions = ShareableFlags.Character;
        shared.shareableTag = Who.Tag.Value;
        Toy.Root.Add<CharacterClone>().characterTag = Who.Tag;
    }
}
