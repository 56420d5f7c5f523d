using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>A parrot that listens for as long as one holds it, and then chatters for just as long.</summary>
public static class ChatteringParrots
{
    private const string PARROT = "Chattering parrot";
    private const float PERCH = -222; // pixels
    private const float FLAP = 0.12f; // seconds
    private const float SPEAK = 0.09f; // seconds

    private static readonly Fitting _listening = new(PARROT, AddMicrophone);

    private static readonly Color _ring = Color.Hex(0x57c06a);

    private static readonly Puff _notes =
        new("Parrot's notes", new(ParrotNote1, ParrotNote2) { Count = 1, Size = 0.5f, Speed = 1.4f, Seconds = 1.3f, Fan = 70 });

    private static readonly Asset<GameObject> _toy = Toy.Template(PARROT, NewToy);

    public static void AddChatteringParrot(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Parrot's stand", x, y, shadow: 60).Layers(ParrotStand);
        Piece parrot = stand.Thing("Parrot", 0, PERCH).Marked(PARROT);
        stand.Shelf(58, 94, -248); // its cup
        parrot.Put(ParrotBody);
        ActionGameObjectAnimator wings = parrot.Film(FLAP, parrot.PutEach(ParrotWingsDown, ParrotWingsUp)).Looping();
        Piece shut = parrot.Put(ParrotBeakClosed, 0, -88);
        Piece open = parrot.Put(ParrotBeakOpen, 0, -88);
        ActionGameObjectAnimator beak = parrot.Film(SPEAK, shut, open).Looping();
        parrot.Eats().TouchArea(0, -80, 150, 190).Pressed().Wobbles().Sounds(Sounds.Tap.Pop);
        parrot.ComesAlong(_toy);

        CorvelleSecondParrot habits = parrot.Add<CorvelleSecondParrot>();
        habits.wings = wings;
        habits.beak = beak;
        habits.particleEntity = _notes.StreamFrom(parrot.Thing("Notes", 0, -150), perSecond: 3);

        AudioSource voice = parrot.Add<AudioSource>();
        voice.Clip = Sounds.FairyGarden.Chatter;
        voice.PlayOnStart = false;
    }

    private static Toy NewToy()
    {
        Piece shut = null!;
        Piece open = null!;
        var parrot = new Toy(PARROT, Stuff.Plush, look =>
        {
            look.Layers(ParrotBody, ParrotWingsDown);
            shut = look.Put(ParrotBeakClosed, 0, -88);
            open = look.Put(ParrotBeakOpen, 0, -88);
        });
        parrot.Says(Sounds.Bay.Parrot).Sits().Tapped.Hops(height: 20).Flashes(open, inPlaceOf: shut);
        return parrot;
    }

    // A canvas has no saved form.
    private static void AddMicrophone(Fittings props)
    {
        CorvelleSecondParrot parrot = props.Find<CorvelleSecondParrot>(PARROT);
        Piece bubble = Piece.Of(parrot.GameObject).Joint("Listening", 96, -170).Scaled(Board.Units(1)); // its units are pixels
        bubble.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        parrot.canvas = bubble.Add<Canvas>();
        parrot.canvas.SortingLayerId = SortingLayers.INTERACTIVE;
        parrot.canvas.SortingOrder = Board.OrderAt(Board.HEIGHT);
        var view = new Widget(parrot.canvas.RectTransform);
        parrot.microphoneImage = view.Put(ParrotListen).Image;
        parrot.loadingScreen = view.Put(ParrotRing).Image;
        parrot.microphoneImage.GameObject.IsActiveSelf = false;
        Image ring = parrot.loadingScreen;
        ring.Color = _ring;
        ring.Type = ImageType.Filled;
        ring.FillOrigin = FillOrigin.Top;
        ring.FillAmount = 0;
    }
}
