using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Four animals on a bandstand, and the frog who conducts them. They play for a dance, and each plays alone at a touch.</summary>
public static class AnimalBands
{
    private const float BEAT_SECONDS = (float)Sounds.Ballroom.BEAT_SECONDS;
    private const float SOLO_SECONDS = 1.4f; // for which an animal plays alone

    // Pixels.
    private const float FLOOR_Y = -58; // from the foot of the bandstand up to its floor
    private const float SHOULDER_X = 30; // from the middle of an animal
    private const float SHOULDER_Y = -68; // from its feet
    private const float BEAR_SHOULDER_Y = -80; // the bear is taller than the others
    private const float ARM_LENGTH = 50; // from the shoulder down to the hand
    private const float NECK_OVERLAP = 6; // the part of the neck that the head covers
    private const float HEAD_HEIGHT = 90; // from the neck up to where notes appear

    private const float ARM_SWING = 9; // degrees
    private const float HEAD_SWING = 4; // degrees

    private static readonly Musician _bear =
        new("Bear", BearBody, BearHead, BearHeadPlaying, BearArm, NeckHeight: 104, Sounds.Ballroom.DoubleBass);
    private static readonly Musician _fox = new("Fox", FoxBody, FoxHead, FoxHeadPlaying, FoxArm, NeckHeight: 92, Sounds.Ballroom.Fiddle);
    private static readonly Musician _rabbit =
        new("Rabbit", RabbitBody, RabbitHead, RabbitHeadPlaying, RabbitArm, NeckHeight: 92, Sounds.Ballroom.Horn);
    private static readonly Musician _cat =
        new("Drummer", CatBody, CatHead, CatHeadPlaying, CatArm, NeckHeight: 92, Sounds.Ballroom.Timpani);
    private static readonly Musician _frog =
        new("Frog", FrogBody, FrogHead, FrogHeadPlaying, FrogArm, NeckHeight: 92, Sounds.Ballroom.Baton);

    private static readonly Puff _notes =
        new("Band's notes", new(Note1, Note2, Note3) { Count = 2, Size = 0.42f, Speed = 1.1f, Seconds = 1.4f });

    /// <summary>Adds the bandstand with its foot at this position, and the four animals on it.</summary>
    /// <param name="playing">Is on while the whole band plays.</param>
    public static void AddAnimalBand(this Stage room, float x, float y, Switch playing)
    {
        Piece stand = room.AddFurniture("Bandstand", x, y, shadowRadius: 330);
        stand.AddGroup("Shell", 0, -66).Layers(BandstandShell).WobblesWhenTapped(Sounds.Tap.Wood);
        stand.AddGroup("Boards").Layers(Bandstand).WobblesWhenPressed(Sounds.Tap.Wood);

        // An instrument is drawn over what is added before it, and below what is added after it.
        Piece bear = stand.AddAnimal(_bear, -236, FLOOR_Y, playing);
        bear.Put(DoubleBass, 78, 6);
        bear.AddArm(_bear, playing, -SHOULDER_X, BEAR_SHOULDER_Y, outwards: -58, BassBow, heldAngle: 62);
        bear.AddArm(_bear, playing, SHOULDER_X, BEAR_SHOULDER_Y, outwards: 122);

        Piece fox = stand.AddAnimal(_fox, -70, FLOOR_Y, playing);
        fox.Put(Violin, 12, -78).Turned(76);
        fox.AddArm(_fox, playing, -SHOULDER_X, SHOULDER_Y, outwards: -52, ViolinBow, heldAngle: -14);
        fox.AddArm(_fox, playing, SHOULDER_X, SHOULDER_Y, outwards: 74);

        Piece rabbit = stand.AddAnimal(_rabbit, 80, FLOOR_Y, playing);
        rabbit.Put(Trumpet, 42, -84).Turned(18);
        rabbit.AddArm(_rabbit, playing, -SHOULDER_X, SHOULDER_Y, outwards: -62);
        rabbit.AddArm(_rabbit, playing, SHOULDER_X, SHOULDER_Y, outwards: -62);

        Piece cat = stand.AddAnimal(_cat, 232, FLOOR_Y, playing);
        cat.AddArm(_cat, playing, -SHOULDER_X, SHOULDER_Y, outwards: 40, DrumStick, heldAngle: 170);
        cat.AddArm(_cat, playing, SHOULDER_X, SHOULDER_Y, outwards: 40, DrumStick, heldAngle: 170);
        cat.Put(Kettledrum, 0, 10);

        stand.AddShelf(left: -300, right: 300, FLOOR_Y + 8).MadeOf(Grounds.Wood); // in front of the animals, for whoever joins the band
    }

    /// <summary>Adds the frog who conducts, and a music stand.</summary>
    /// <param name="playing">Is on while the whole band plays.</param>
    public static void AddConductor(this Stage room, float x, float y, Switch playing)
    {
        Piece frog = room.AddFurniture("Conductor", x, y, shadowRadius: 46).AddAnimal(_frog, 0, 0, playing);
        frog.AddArm(_frog, playing, -SHOULDER_X, SHOULDER_Y, outwards: 130, Baton, heldAngle: 170);
        frog.AddArm(_frog, playing, SHOULDER_X, SHOULDER_Y, outwards: 120);

        Piece musicStand = room.AddFurniture("Music stand", x + 90, y + 14, shadowRadius: 24).Layers(MusicStand);
        musicStand.AddSpot(0, -74, SocketTagValues.SHELF);
        musicStand.Pressed().Wobbles().Sounds(Sounds.House.Page).Puffs(_notes, 0, -110);
    }

    /// <summary>
    /// Adds an animal without arms. It opens its mouth while the band plays, and plays alone when a finger or a magic wand touches it.
    /// </summary>
    private static Piece AddAnimal(this Piece stand, Musician musician, float x, float y, Switch playing)
    {
        float neck = musician.NeckHeight;
        float aboveHead = -neck - HEAD_HEIGHT;
        Piece animal = stand.AddGroup(musician.Name, x, y).Layers(musician.Body);
        Piece head = animal.AddGroup("Head", 0, NECK_OVERLAP - neck).Layers(musician.CalmHead);

        // Two copies of one picture: otherwise the end of a solo would shut the animal's mouth while the band still plays.
        Piece singingWithBand = head.Put(musician.SingingHead);
        Piece singingAlone = head.Put(musician.SingingHead);
        playing.Shows(singingWithBand).Rocks(head, HEAD_SWING, BEAT_SECONDS);
        animal.StreamsNotes(playing, aboveHead);

        // A wand brings out the animals of hats and presents, which are called lodgers. These musicians notice it as well.
        Moment touchedByWand = animal.AddHoverZone("Wand", Board.Box(0, -neck / 2, width: 90, height: neck), Tags.Magic).HeldOver;
        PlaysAlone(animal.Eats().Pressed());
        PlaysAlone(touchedByWand);
        return animal;

        void PlaysAlone(Moment touched) => touched.Hops(animal, height: 14).ShowsBriefly(singingAlone, SOLO_SECONDS)
            .Sounds(musician.Solo).Puffs(_notes, 0, aboveHead);
    }

    /// <summary>Adds an arm, which swings in time with the music.</summary>
    /// <param name="x">The shoulder. The arm is mirrored if it is on the right.</param>
    /// <param name="outwards">
    /// The angle of the arm, in degrees: 0 hangs down, and 90 points away from the body. A negative angle leads across the body.
    /// </param>
    /// <param name="held">What the hand holds; null for nothing.</param>
    /// <param name="heldAngle">Degrees by which that is turned in the hand, clockwise.</param>
    private static void AddArm(
        this Piece animal, Musician musician, Switch playing, float x, float y, float outwards, Picture? held = null, float heldAngle = 0)
    {
        int mirror = x < 0 ? 1 : -1;
        Piece arm = animal.AddGroup("Shoulder", x, y).Scaled(mirror, 1).Turned(mirror * outwards).AddGroup("Arm");
        if (held is not null) arm.Put(held, 0, ARM_LENGTH).Turned(heldAngle);
        arm.Put(musician.Arm);
        playing.Rocks(arm, ARM_SWING, BEAT_SECONDS / 2);
    }

    /// <summary>Makes notes rise from an animal while the band plays.</summary>
    private static void StreamsNotes(this Piece animal, Switch playing, float y)
    {
        Piece source = animal.AddGroup("Notes", 0, y);
        _notes.StreamFrom(source, perSecond: 0.6f).autoPlay = true;
        playing.Shows(source);
    }

    /// <summary>An animal of the band.</summary>
    /// <param name="NeckHeight">How many pixels above the animal's feet its head begins.</param>
    /// <param name="Solo">What is heard when the animal plays alone.</param>
    private sealed record Musician(
        string Name, Picture Body, Picture CalmHead, Picture SingingHead, Picture Arm, float NeckHeight, SoundAsset Solo);
}
