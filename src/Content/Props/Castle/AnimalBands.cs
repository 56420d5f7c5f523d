using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Four animals on a bandstand, and the frog who conducts them. They play for a dance, and each plays alone at a touch.</summary>
public static class AnimalBands
{
    private const float FLOOR_Y = -58; // pixels from the foot of the bandstand up to its floor
    private const float SHOULDER_X = 30; // pixels from the middle of an animal
    private const float SHOULDER_Y = -68; // pixels from its feet; the bear is taller
    private const float BEAR_SHOULDER_Y = -80;
    private const float HAND_Y = 50; // pixels from the shoulder down to the hand
    private const float ARM_SWING = 9; // degrees
    private const float HEAD_SWING = 4; // degrees
    private const float NECK_OVERLAP = 6; // pixels of the neck that the head covers

    private static readonly Puff _notes =
        new("Band's notes", new(Note1, Note2, Note3) { Count = 2, Size = 0.42f, Speed = 1.1f, Seconds = 1.4f });

    /// <param name="playing">Is on while the whole band plays.</param>
    public static void AddAnimalBand(this Stage room, float x, float y, Switch playing)
    {
        Piece stand = room.Stand("Bandstand", x, y, shadow: 330);
        stand.Thing("Shell", 0, -66).Layers(BandstandShell).Knocks(Sounds.Tap.Wood);
        stand.Thing("Boards").Layers(Bandstand).Answers(Sounds.Tap.Wood);

        Piece bear = stand.AddAnimal(
            "Bear", -236, FLOOR_Y, neck: 104, playing, Sounds.Ball.DoubleBass, BearBody, BearHead, BearHeadPlaying);
        bear.Put(DoubleBass, 78, 6);
        bear.AddArm(playing, BearArm, -SHOULDER_X, BEAR_SHOULDER_Y, outwards: -58, BassBow, heldAngle: 62);
        bear.AddArm(playing, BearArm, SHOULDER_X, BEAR_SHOULDER_Y, outwards: 122);

        Piece fox = stand.AddAnimal("Fox", -70, FLOOR_Y, neck: 92, playing, Sounds.Ball.Fiddle, FoxBody, FoxHead, FoxHeadPlaying);
        fox.Put(Violin, 12, -78).Turned(76);
        fox.AddArm(playing, FoxArm, -SHOULDER_X, SHOULDER_Y, outwards: -52, ViolinBow, heldAngle: -14);
        fox.AddArm(playing, FoxArm, SHOULDER_X, SHOULDER_Y, outwards: 74);

        Piece rabbit = stand.AddAnimal(
            "Rabbit", 80, FLOOR_Y, neck: 92, playing, Sounds.Ball.Horn, RabbitBody, RabbitHead, RabbitHeadPlaying);
        rabbit.Put(Trumpet, 42, -84).Turned(18);
        rabbit.AddArm(playing, RabbitArm, -SHOULDER_X, SHOULDER_Y, outwards: -62);
        rabbit.AddArm(playing, RabbitArm, SHOULDER_X, SHOULDER_Y, outwards: -62);

        Piece cat = stand.AddAnimal("Drummer", 232, FLOOR_Y, neck: 92, playing, Sounds.Ball.Timpani, CatBody, CatHead, CatHeadPlaying);
        cat.AddArm(playing, CatArm, -SHOULDER_X, SHOULDER_Y, outwards: 40, DrumStick, heldAngle: 170);
        cat.AddArm(playing, CatArm, SHOULDER_X, SHOULDER_Y, outwards: 40, DrumStick, heldAngle: 170);
        cat.Put(Kettledrum, 0, 10);
        stand.Shelf(-300, 300, FLOOR_Y + 8).MadeOf(Grounds.Wood); // in front of the animals, for whoever joins the band
    }

    /// <summary>Adds the frog who conducts, and a music stand.</summary>
    /// <param name="playing">Is on while the whole band plays.</param>
    public static void AddConductor(this Stage room, float x, float y, Switch playing)
    {
        Piece place = room.Stand("Conductor", x, y, shadow: 46);
        Piece frog = place.AddAnimal("Frog", 0, 0, neck: 92, playing, Sounds.Ball.Baton, FrogBody, FrogHead, FrogHeadPlaying);
        frog.AddArm(playing, FrogArm, -SHOULDER_X, SHOULDER_Y, outwards: 130, Baton, heldAngle: 170);
        frog.AddArm(playing, FrogArm, SHOULDER_X, SHOULDER_Y, outwards: 120);
        Piece musicStand = room.Stand("Music stand", x + 90, y + 14, shadow: 24).Layers(MusicStand);
        musicStand.Spot(0, -74, SocketTagValues.SHELF);
        musicStand.Pressed().Wobbles().Sounds(Sounds.House.Page).Puffs(_notes, 0, -110);
    }

    /// <summary>Adds an animal without arms. It plays alone when a finger or a magic wand touches it.</summary>
    /// <param name="neck">How high above the animal's feet the head begins.</param>
    /// <param name="solo">What is heard when it plays alone.</param>
    private static Piece AddAnimal(
        this Piece stand, string name, float x, float y, float neck, Switch playing, SoundAsset solo,
        Picture body, Picture calmHead, Picture singingHead)
    {
        float aboveHead = -neck - 90;
        Piece animal = stand.Thing(name, x, y).Layers(body);
        Piece head = animal.Thing("Head", 0, NECK_OVERLAP - neck).Layers(calmHead);
        Piece singingWithBand = head.Put(singingHead);
        Piece singingAlone = head.Put(singingHead);
        playing.Shows(singingWithBand).Rocks(head, HEAD_SWING, (float)Sounds.Ball.BEAT);
        animal.StreamsNotes(playing, aboveHead);

        Moment touchedByWand = animal.Feeler("Wand", Board.Box(0, -neck / 2, width: 90, height: neck), Lodgers.Magic).Entered;
        PlaysAlone(animal.Eats().Pressed());
        PlaysAlone(touchedByWand);
        return animal;

        void PlaysAlone(Moment touched) => touched.Hops(animal, height: 14).Flashes(singingAlone, seconds: 1.4f)
            .Sounds(solo).Puffs(_notes, 0, aboveHead);
    }

    /// <summary>Adds an arm, which swings in time with the music.</summary>
    /// <param name="x">The shoulder. The arm is mirrored if it is on the right.</param>
    /// <param name="outwards">The angle of the arm: 0 hangs down, and 90 points away from the body.</param>
    /// <param name="held">What the hand holds.</param>
    private static void AddArm(
        this Piece animal, Switch playing, Picture look, float x, float y, float outwards, Picture? held = null, float heldAngle = 0)
    {
        int side = x < 0 ? 1 : -1;
        Piece arm = animal.Thing("Shoulder", x, y).Scaled(side, 1).Turned(side * outwards).Thing("Arm");
        if (held is not null) arm.Put(held, 0, HAND_Y).Turned(heldAngle);
        arm.Put(look);
        playing.Rocks(arm, ARM_SWING, (float)Sounds.Ball.BEAT / 2);
    }

    private static void StreamsNotes(this Piece animal, Switch playing, float y)
    {
        Piece source = animal.Thing("Notes", 0, y);
        _notes.StreamFrom(source, perSecond: 0.6f).autoPlay = true;
        playing.Shows(source);
    }
}
