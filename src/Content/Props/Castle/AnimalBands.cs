using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Four animals on a bandstand, and the frog who conducts them: they play for a dance, and each alone for a finger.</summary>
public static class AnimalBands
{
    private const float BOARDS = -58; // the floor of the bandstand, above its foot
    // From the middle; from the shoulder.
    private const float SHOULDERS = 30;
    private const float HAND = 50;
    private const float STROKE = 9; // degrees
    private const float NOD = 4; // degrees
    private const float HEAD_OVERLAPS = 6; // pixels

    private static readonly Puff _notes =
        new("Band's notes", new(Note1, Note2, Note3) { Count = 2, Size = 0.42f, Speed = 1.1f, Seconds = 1.4f });

    /// <summary>Adds it by the foot of its bandstand.</summary>
    public static void AddAnimalBand(this Stage room, float x, float y, Switch playing)
    {
        Piece stand = room.Stand("Bandstand", x, y, shadow: 330);
        stand.Thing("Shell", 0, -66).Layers(BandstandShell).Knocks(Sounds.Tap.Wood);
        stand.Thing("Boards").Layers(Bandstand).Answers(Sounds.Tap.Wood);

        Piece bear = stand.AddAnimal("Bear", -236, BOARDS, 104, playing, Sounds.Ball.DoubleBass, BearBody, BearHead, BearHeadPlaying);
        bear.Put(DoubleBass, 78, 6);
        bear.AddArm(playing, BearArm, -SHOULDERS, -80, turned: -58, BassBow, 62);
        bear.AddArm(playing, BearArm, SHOULDERS, -80, turned: 122);

        Piece fox = stand.AddAnimal("Fox", -70, BOARDS, 92, playing, Sounds.Ball.Fiddle, FoxBody, FoxHead, FoxHeadPlaying);
        fox.Put(Violin, 12, -78).Turned(76);
        fox.AddArm(playing, FoxArm, -SHOULDERS, -68, turned: -52, ViolinBow, -14);
        fox.AddArm(playing, FoxArm, SHOULDERS, -68, turned: 74);

        Piece rabbit = stand.AddAnimal("Rabbit", 80, BOARDS, 92, playing, Sounds.Ball.Horn, RabbitBody, RabbitHead, RabbitHeadPlaying);
        rabbit.Put(Trumpet, 42, -84).Turned(18);
        rabbit.AddArm(playing, RabbitArm, -SHOULDERS, -68, turned: -62);
        rabbit.AddArm(playing, RabbitArm, SHOULDERS, -68, turned: -62);

        Piece cat = stand.AddAnimal("Drummer", 232, BOARDS, 92, playing, Sounds.Ball.Timpani, CatBody, CatHead, CatHeadPlaying);
        cat.AddArm(playing, CatArm, -SHOULDERS, -68, turned: 40, DrumStick, 170);
        cat.AddArm(playing, CatArm, SHOULDERS, -68, turned: 40, DrumStick, 170);
        cat.Put(Kettledrum, 0, 10);
        stand.Shelf(-300, 300, BOARDS + 8).MadeOf(Grounds.Wood); // before them, for whoever joins in
    }

    /// <summary>Adds the frog with its music stand.</summary>
    public static void AddConductor(this Stage room, float x, float y, Switch playing)
    {
        Piece place = room.Stand("Conductor", x, y, shadow: 46);
        Piece frog = place.AddAnimal("Frog", 0, 0, 92, playing, Sounds.Ball.Baton, FrogBody, FrogHead, FrogHeadPlaying);
        frog.AddArm(playing, FrogArm, -SHOULDERS, -68, turned: 130, Baton, 170);
        frog.AddArm(playing, FrogArm, SHOULDERS, -68, turned: 120);
        Piece notes = room.Stand("Music stand", x + 90, y + 14, shadow: 24).Layers(MusicStand);
        notes.Spot(0, -74, SocketTagValues.SHELF);
        notes.Pressed().Wobbles().Sounds(Sounds.House.Page).Puffs(_notes, 0, -110);
    }

    /// <param name="height">Up to the neck.</param>
    private static Piece AddAnimal(
        this Piece stand, string name, float x, float y, float height, Switch playing, SoundAsset solo,
        Picture body, Picture calm, Picture merry)
    {
        Piece animal = stand.Thing(name, x, y).Layers(body);
        Piece head = animal.Thing("Head", 0, HEAD_OVERLAPS - height).Layers(calm);
        Piece laughing = head.Put(merry);
        Piece singing = head.Put(merry);
        playing.Shows(laughing).Rocks(head, NOD, (float)Sounds.Ball.BEAT).Streams(animal, _notes, -height - 90);
        Moment wand = animal.Feeler("Wand", Board.Box(0, -height / 2, 90, height), Lodgers.Magic).Entered;
        foreach (Moment call in new Moment[] { animal.Eats().Pressed(), wand })
            call.Hops(animal, height: 14).Flashes(singing, seconds: 1.4f).Sounds(solo).Puffs(_notes, 0, -height - 90);
        return animal;
    }

    /// <param name="turned">Outwards.</param>
    private static void AddArm(
        this Piece animal, Switch playing, Picture look, float x, float y, float turned, Picture? held = null, float heldTurned = 0)
    {
        int side = x < 0 ? 1 : -1;
        Piece arm = animal.Thing("Shoulder", x, y).Scaled(side, 1).Turned(side * turned).Thing("Arm");
        if (held is not null) arm.Put(held, 0, HAND).Turned(heldTurned);
        arm.Put(look);
        playing.Rocks(arm, STROKE, (float)Sounds.Ball.BEAT / 2);
    }

    private static void Streams(this Switch playing, Piece animal, Puff puff, float y)
    {
        Piece source = animal.Thing("Notes", 0, y);
        puff.StreamFrom(source, perSecond: 0.6f).autoPlay = true;
        playing.Shows(source);
    }
}
