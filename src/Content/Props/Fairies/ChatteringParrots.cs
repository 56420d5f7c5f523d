using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>A parrot that listens for as long as a finger holds it, and then chatters for just as long.</summary>
public static class ChatteringParrots
{
    private const string PARROT = "Chattering parrot";
    private const float PERCH_Y = -222; // pixels
    private const float BEAK_Y = -88; // pixels from the parrot's feet

    private static readonly Fitting _listening = new(PARROT, AddListeningBubble);

    private static readonly Color _ringColor = Color.Hex(0x57c06a);

    private static readonly Puff _notes =
        new("Parrot's notes", new(ParrotNote1, ParrotNote2) { Count = 1, Size = 0.5f, Speed = 1.4f, Seconds = 1.3f, Fan = 70 });

    private static readonly Asset<GameObject> _toy = Toy.Template(PARROT, NewToy);

    /// <summary>Adds the parrot on its stand. Whoever pulls at it gets a parrot as a toy.</summary>
    public static void AddChatteringParrot(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Parrot's stand", x, y, shadow: 60).Layers(ParrotStand);
        Piece parrot = stand.Thing("Parrot", 0, PERCH_Y).FindableAs(PARROT);
        stand.Shelf(58, 94, -248); // the cup on the stand
        parrot.Put(ParrotBody);
        ActionGameObjectAnimator wings = parrot.Film(secondsEach: 0.12f, parrot.PutEach(ParrotWingsDown, ParrotWingsUp)).Looping();
        Piece closedBeak = parrot.Put(ParrotBeakClosed, 0, BEAK_Y);
        Piece openBeak = parrot.Put(ParrotBeakOpen, 0, BEAK_Y);
        ActionGameObjectAnimator beak = parrot.Film(secondsEach: 0.09f, closedBeak, openBeak).Looping();
        parrot.Eats().TouchArea(0, -80, width: 150, height: 190).Pressed().Wobbles().Sounds(Sounds.Tap.Pop);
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
        Piece closedBeak = null!;
        Piece openBeak = null!;
        var parrot = new Toy(PARROT, Stuff.Plush, look =>
        {
            look.Layers(ParrotBody, ParrotWingsDown);
            closedBeak = look.Put(ParrotBeakClosed, 0, BEAK_Y);
            openBeak = look.Put(ParrotBeakOpen, 0, BEAK_Y);
        });
        parrot.Says(Sounds.Bay.Parrot).Sits().Tapped.Hops(height: 20).Flashes(openBeak, inPlaceOf: closedBeak);
        return parrot;
    }

    /// <summary>
    /// Adds the bubble that shows how long the parrot has listened: a ring that fills round a picture. It is made anew at each visit,
    /// because a canvas cannot be saved.
    /// </summary>
    private static void AddListeningBubble(Fittings props)
    {
        CorvelleSecondParrot parrot = props.Find<CorvelleSecondParrot>(PARROT);
        Piece bubble = Piece.Wrap(parrot.GameObject).Joint("Listening", 96, -170)
            .Scaled(Board.Units(1)); // on a canvas, a pixel is a whole unit
        bubble.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        parrot.canvas = bubble.Add<Canvas>();
        parrot.canvas.SortingLayerId = SortingLayers.INTERACTIVE;
        parrot.canvas.SortingOrder = Board.OrderAt(Board.HEIGHT);
        var view = new Widget(parrot.canvas.RectTransform);
        parrot.microphoneImage = view.Put(ParrotListen).Image;
        parrot.loadingScreen = view.Put(ParrotRing).Image;
        parrot.microphoneImage.GameObject.IsActiveSelf = false;
        Image ring = parrot.loadingScreen;
        ring.Color = _ringColor;
        ring.Type = ImageType.Filled;
        ring.FillOrigin = FillOrigin.Top;
        ring.FillAmount = 0;
    }
}
