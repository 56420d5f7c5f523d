using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>
/// A parrot on a stand. It listens for as long as a finger holds it, and then chatters for just as long. Whoever pulls at it gets another
/// parrot, which is a toy.
/// </summary>
public static class ChatteringParrots
{
    private const string PARROT = "Chattering parrot"; // the name by which the parrot is found at each visit
    private const string TOY = "Chattering parrot"; // the name of the toy parrot and its template
    private const float PERCH_Y = -222; // pixels from the stand's foot
    private const float BEAK_Y = -88; // pixels from the parrot's feet

    /// <summary>Adds the bubble at each visit, because a canvas can't be saved. The game finds this field by itself.</summary>
    private static readonly Fitting _listeningBubble = new(PARROT, AddListeningBubble);

    private static readonly Color _ringColor = Color.Hex(0x57c06a);

    private static readonly Puff _notes =
        new("Parrot's notes", new(ParrotNote1, ParrotNote2) { Count = 1, Size = 0.5f, Speed = 1.4f, Seconds = 1.3f, SpreadDegrees = 70 });

    private static readonly Asset<GameObject> _toy = Toy.Template(TOY, NewToy);

    /// <summary>Adds the parrot and its stand, with the stand's foot at this position.</summary>
    public static void AddChatteringParrot(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Parrot's stand", x, y, shadowRadius: 60).Layers(ParrotStand);
        Piece parrot = stand.AddGroup("Parrot", 0, PERCH_Y).FindableAs(PARROT);
        stand.AddShelf(left: 58, right: 94, y: -248); // toys can lie in the cup on the stand
        parrot.Put(ParrotBody);
        ActionGameObjectAnimator wings = parrot.AddPartAnimation(secondsEach: 0.12f, parrot.PutEach(ParrotWingsDown, ParrotWingsUp))
            .Looping();
        Piece closedBeak = parrot.Put(ParrotBeakClosed, 0, BEAK_Y);
        Piece openBeak = parrot.Put(ParrotBeakOpen, 0, BEAK_Y);
        ActionGameObjectAnimator beak = parrot.AddPartAnimation(secondsEach: 0.09f, closedBeak, openBeak).Looping();
        parrot.Eats().TouchArea(0, -80, width: 150, height: 190).Pressed().Wobbles().Sounds(Sounds.Tap.Pop);
        parrot.CanBePulledOut(_toy);

        CorvelleSecondParrot habits = parrot.Add<CorvelleSecondParrot>(); // makes it listen and chatter
        habits.wings = wings;
        habits.beak = beak;
        habits.particleEntity = _notes.StreamFrom(parrot.AddGroup("Notes", 0, -150), perSecond: 3);

        AudioSource voice = parrot.Add<AudioSource>();
        voice.Clip = Sounds.FairyGarden.Chatter;
        voice.PlayOnStart = false;
    }

    /// <summary>Makes the toy parrot, which opens its beak at a tap.</summary>
    private static Toy NewToy()
    {
        // These are set by the function below, which the constructor of the toy calls.
        Piece closedBeak = null!;
        Piece openBeak = null!;
        var parrot = new Toy(TOY, Stuff.Plush, look =>
        {
            look.Layers(ParrotBody, ParrotWingsDown);
            closedBeak = look.Put(ParrotBeakClosed, 0, BEAK_Y);
            openBeak = look.Put(ParrotBeakOpen, 0, BEAK_Y);
        });
        parrot.SoundsWhenTapped(Sounds.PirateBay.Parrot).Sits().Tapped.Hops(height: 20).ShowsBriefly(openBeak, inPlaceOf: closedBeak);
        return parrot;
    }

    /// <summary>Adds the bubble that shows how long the parrot has listened: a ring that fills round a picture.</summary>
    private static void AddListeningBubble(FindableObjects props)
    {
        CorvelleSecondParrot parrot = props.Find<CorvelleSecondParrot>(PARROT);
        parrot.canvas = Piece.Wrap(parrot.GameObject).AddCanvas("Listening", 96, -170);
        var bubble = new Widget(parrot.canvas.RectTransform);
        parrot.microphoneImage = bubble.Put(ParrotListen).Image;
        parrot.microphoneImage.GameObject.IsActiveSelf = false;

        Image ring = bubble.Put(ParrotRing).Image;
        ring.Color = _ringColor;
        ring.Type = ImageType.Filled;
        ring.FillOrigin = FillOrigin.Top;
        ring.FillAmount = 0;
        parrot.loadingScreen = ring;
    }

    /// <summary>Adds a canvas that is a part of the room, in front of everybody.</summary>
    private static Canvas AddCanvas(this Piece parrot, string name, float x, float y)
    {
        Piece holder = parrot.AddPivot(name, x, y).Scaled(Board.Units(1)); // a pixel of a canvas would be as large as a unit of the room
        holder.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        Canvas canvas = holder.Add<Canvas>();
        canvas.SortingLayerId = SortingLayers.INTERACTIVE;
        canvas.SortingOrder = Board.OrderAt(Board.HEIGHT);
        return canvas;
    }
}
