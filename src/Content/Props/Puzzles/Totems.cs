using Content.Music;
using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// Two riddles with totems, which take another colour at each tap. When all totems of the first riddle have the same colour, a head gives
/// the child a toy of that colour. In the second riddle, a mask keeps a toy in its mouth until all totems have the colour of the toy.
/// </summary>
public static class Totems
{
    private const float TOTEM_SIZE = 0.8f;
    private const float TOTEM_SPACING = 156; // pixels
    private const float CREST_Y = -240; // pixels: the part of a totem that glows
    private const float MASK_MOUTH_Y = -34; // pixels
    private const float JAW_DROP = 18.9f; // pixels from the jaw of the mask down to the toy in its mouth
    private const float TEETH_HEIGHT = 52; // pixels: the toy in the mouth of the giving head hangs below the teeth
    private const float SECONDS_TO_TINT = 0.5f;
    private const float SECONDS_PER_CHEWING_FRAME = 0.09f;

    private static readonly Asset<SocketTag> _prizeTag = SocketTagValues.DefineTag("TOTEM_PRIZE"); // for the toys of the giving head
    private static readonly Asset<SocketTag> _morselTag = SocketTagValues.DefineTag("MASK_MORSEL"); // for the toys of the mask

    private static readonly Color _red = Color.Hex(0xff6f6f);
    private static readonly Color _yellow = Color.Hex(0xffcf3f);
    private static readonly Color _green = Color.Hex(0x57cf6a);
    private static readonly Color _blue = Color.Hex(0x4fc3e8);
    private static readonly Color _purple = Color.Hex(0xa97bf0);
    private static readonly Color _pink = Color.Hex(0xff7fb0);

    private static readonly Puff _sparks = new(
        "Totem sparks",
        new(TotemSpark1, TotemSpark2, TotemSpark3)
        {
            Count = 2,
            Size = 0.3f,
            Speed = 0.7f,
            SpreadDegrees = 60,
            SpinDegreesPerSecond = 40,
            SortingOrder = 4,
        });

    /// <summary>Adds three totems, and a head that gives a toy into its hands when all totems have the same colour.</summary>
    /// <param name="x">The middle totem.</param>
    public static void AddGivingTotems(this Stage room, float x, float y, float headX)
    {
        CorvelleSecondTotems riddle = room.AddGroup("Giving totems").Add<CorvelleSecondTotems>();
        riddle.allColors = [_red, _yellow, _green, _blue, _pink];
        int lastColor = riddle.allColors.Count - 1;
        Clickable[] totems = room.AddTotems([TotemMonkey, TotemFrog, TotemToucan], [x - TOTEM_SPACING, x, x + TOTEM_SPACING], y);
        // The third totem is one tap away from the colour of the others, so that a child soon gets the first toy.
        riddle.totems =
        [
            new() { clickable = totems[0], index = 0 },
            new() { clickable = totems[1], index = 0 },
            new() { clickable = totems[2], index = lastColor },
        ];

        (Piece face, Holder waiting) = room.AddGivingHead(headX, y);
        riddle.spawner = waiting.Socket;
        riddle.spawningPoint = room.AddGivingHands(headX, y + 106, face).Socket;
    }

    /// <summary>Adds a mask with a toy in its mouth, and the three totems that set the toy free.</summary>
    /// <param name="totemXs">Where the totems stand.</param>
    public static void AddHungryMask(this Stage room, float x, float y, params ReadOnlySpan<float> totemXs)
    {
        Piece mask = room.AddFurniture("Hungry mask", x, y, shadowRadius: 130);
        Holder belly = new Holder(mask.AddGroup("Belly", 0, MASK_MOUTH_Y), Board.Box(0, -20, width: 170, height: 140), _morselTag)
            .Capacity(SocketBase.UNLIMITED);
        belly.Socket.disableElements = true;
        belly.Socket.receiveData.snapDuration = 0;
        mask.Put(MaskBack);
        Piece jaw = mask.AddGroup("Jaw", 0, MASK_MOUTH_Y - JAW_DROP);
        Holder bite = new Holder(jaw.AddGroup("Bite", 0, JAW_DROP), Board.Box(0, 0, width: 1, height: 1), _morselTag).RequiresExactAim();
        bite.Socket.receiveData.snapDuration = 0;

        Picture[] mouthPictures = [MaskMouth1, MaskMouth2, MaskMouth3, MaskMouth4];
        Piece[] frames = [.. mouthPictures.Select(picture => mask.AddGroup(picture.Value.Name).Layers(picture))];
        ActionGameObjectAnimator mouth = mask.AddFrameAnimation(SECONDS_PER_CHEWING_FRAME, frames).FromTheStart();
        Piece vines = mask.AddGroup("Vines").Layers(MaskVines);
        vines.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).CountsAsTap();
        Piece face = mask.AddGroup("Face").Layers(MaskFront);
        face.TouchArea(0, -225, width: 210, height: 170).Pressed().Wobbles().Sounds(Sounds.ToyMusic.Drum);
        mask.When(mouth.animationExecute).Sounds(Sounds.Food.Slurp);
        belly.GivenByFinger.Sounds(Sounds.Food.Slurp).Wobbles(face);
        mask.AddMouth(0, -78, width: 180, height: 100).WithoutPreview().HeldOver.Wobbles(face); // for fruit, which the mask eats

        CorvelleSecodTotemsv2 riddle = mask.Add<CorvelleSecodTotemsv2>();
        riddle.colorList = NewMaskColors();
        Clickable[] totems = room.AddTotems([TotemTurtle, TotemCat, TotemOwl], totemXs, y);
        // The first toy is purple, and so are two of the totems. A single tap on the third sets the toy free.
        riddle.totemList =
        [
            new() { totemClickable = totems[0], index = 1 },
            new() { totemClickable = totems[1], index = 1 },
            new() { totemClickable = totems[2], index = 0 },
        ];
        riddle.spawner = belly.Socket;
        riddle.spawningPoint = bite.Socket;
        riddle.maskClick = vines.Clickable;
        riddle.mouth = mouth;
        belly.AddMorsels();
    }

    private static List<CorvelleSecodTotemsv2.ColorWithEnum> NewMaskColors() =>
    [
        new() { colorValue = _green, colorEnum = CorvelleSecodTotemsv2.Colors.green },
        new() { colorValue = _purple, colorEnum = CorvelleSecodTotemsv2.Colors.purple },
        new() { colorValue = _red, colorEnum = CorvelleSecodTotemsv2.Colors.red },
        new() { colorValue = _blue, colorEnum = CorvelleSecodTotemsv2.Colors.blue },
        new() { colorValue = _yellow, colorEnum = CorvelleSecodTotemsv2.Colors.yellow },
    ];

    /// <summary>Adds the toys of the mask, in the order in which they come into its mouth.</summary>
    private static void AddMorsels(this Holder belly)
    {
        belly.AddToy(NewMorsel(ToyPurple, "purple", Sounds.Tap.Jiggle));
        belly.AddToy(NewMorsel(ToyGreen, "green", Sounds.Animal.Frog));
        belly.AddToy(NewMorsel(ToyBlue, "blue", Sounds.Water.Bubbles));
        belly.AddToy(NewMorsel(ToyRed, "red", Sounds.Tap.Rattle));
        belly.AddToy(NewMorsel(ToyYellow, "yellow", Sounds.Animal.Chick));
    }

    /// <summary>Adds the head, which holds its toys in its mouth. A toy that is put back there can be given again.</summary>
    private static (Piece Face, Holder Waiting) AddGivingHead(this Stage room, float x, float y)
    {
        Piece head = room.AddFurniture("Giving head", x, y, shadowRadius: 120).DrawnAsIfAtY(y - 6).Layers(GiverBack);
        Holder waiting = head.AddQueue(0, -32, _prizeTag, seconds: 1.5f).Snapping(Snap.PivotToSocket, Snap.AlignToSocket).HidesBelow(32);
        ReceiveData hanging = waiting.Socket.receiveData;
        hanging.percentY = 1;
        hanging.snapOffset = Board.Offset(0, -TEETH_HEIGHT);
        Piece face = head.AddGroup("Face").Layers(GiverFront);
        face.KeepsTouchesFrom(waiting);
        face.WobblesWhenTapped(Sounds.Tap.Wood);
        face.Put(MaskVines, 0, -11).Scaled(0.74f); // they show that no finger can take the toy in the mouth
        head.AddShelf(left: -72, right: 72, y: -330);
        head.AddFoothold(0, -330).ForChildren();
        head.AddMouth(0, -64, width: 150, height: 90).WithoutPreview().HeldOver.Wobbles(face);
        waiting.GivenByFinger.Sounds(Sounds.Food.Slurp).Wobbles(face);
        waiting.AddToy(NewPrize(PrizeParrot, Sounds.PirateBay.Parrot));
        waiting.AddToy(NewPrize(PrizeUkulele, Sounds.ToyMusic.Guitar).PlayedWhenGiven());
        waiting.AddToy(NewPrize(PrizeTurtle, Sounds.Toy.Squeak));
        waiting.AddToy(NewPrize(PrizeUmbrella, Sounds.Tap.Boing));
        return (face, waiting);
    }

    /// <summary>Adds the hands that hold out the toy.</summary>
    /// <returns>The holder for the toy.</returns>
    private static Holder AddGivingHands(this Stage room, float x, float y, Piece face)
    {
        Piece hands = room.AddFurniture("Giving hands", x, y, shadowRadius: 80).Layers(GiverHandsBack);
        Piece point = hands.AddGroup("Gift", 0, -12);
        // People can sit in the hands, too. Whoever sits there makes room for the next toy.
        Holder gift = new Holder(point, Board.Box(0, -40, width: 150, height: 110), [_prizeTag, .. Tags.Sitting]).RequiresExactAim()
            .DropsOldestWhenFull();
        gift.Socket.receiveData.snapDuration = 0;
        hands.AddContainer(0, -12, width: 150, reachAbove: 70);
        hands.AddGroup("Fingers").Layers(GiverHandsFront);
        gift.Received.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Sparkles, 0, -40).Wobbles(face);
        return gift;
    }

    /// <summary>Adds three totems, which sound higher from the first to the last.</summary>
    private static Clickable[] AddTotems(this Stage room, Picture[] pictures, ReadOnlySpan<float> xs, float y)
    {
        var totems = new Clickable[pictures.Length];
        for (int i = 0; i < totems.Length; i++)
            totems[i] = room.AddTotem(pictures[i], Sounds.ToyMusic.XylophoneKeys[2 * i], xs[i], y + 4);
        return totems;
    }

    private static Clickable AddTotem(this Stage room, Picture picture, SoundAsset voice, float x, float y)
    {
        Piece totem = room.AddFurniture(picture.Value.Name, x, y, shadowRadius: 42);
        Piece figure = totem.AddGroup("Figure").Scaled(TOTEM_SIZE);
        Piece glow = figure.AddPivot("Glow", 0, CREST_Y).Glowing();
        glow.Put(TotemHalo, 0, -CREST_Y).IgnoredByFingers();
        glow.Put(TotemCrest, 0, -CREST_Y).WithSortingOrder(1);
        glow.Put(TotemGem, 0, -CREST_Y).WithSortingOrder(3);
        figure.Put(picture).WithSortingOrder(2);
        ParticleSystemEntity sparks = _sparks.StreamFrom(glow, perSecond: 1.6f);
        sparks.autoPlay = true;
        sparks.lifetime = new Vector2(0.9f, 1.3f);
        totem.Pressed().Wobbles(figure).Sounds(voice).CountsAsTap();
        return totem.Clickable;
    }

    /// <summary>Makes a toy for the giving head, which <see cref="CorvelleSecondTotems"/> can give any colour.</summary>
    private static Toy NewPrize(Picture picture, SoundAsset voice)
    {
        Toy prize = Toy.FromPicture(picture, Stuff.Wood).SoundsWhenTapped(voice).FitsInto(_prizeTag);
        prize.Tapped.Hops(height: 20);
        prize.Root.Add<DataHolderColor>().values = [Color.White];
        ActionSpriteTint paint = prize.Root.Add<ActionSpriteTint>();
        paint.tint = new(Color.White, Color.White, recursive: true);
        paint.target = prize.Look.Transform;
        paint.property.duration = SECONDS_TO_TINT;
        return prize;
    }

    /// <summary>Makes a toy for the mask.</summary>
    /// <param name="color">The word by which <see cref="CorvelleSecodTotemsv2"/> knows the colour that sets the toy free.</param>
    private static Toy NewMorsel(Picture picture, string color, SoundAsset voice)
    {
        Toy morsel = Toy.FromPicture(picture, Stuff.Plush).SoundsWhenTapped(voice).FitsInto(_morselTag);
        morsel.Tapped.Hops(height: 24);
        morsel.Root.Add<DataHolderString>().values = [color];
        return morsel;
    }
}
