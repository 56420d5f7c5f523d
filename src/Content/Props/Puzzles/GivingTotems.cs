using Content.Music;
using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A riddle with three totems and a head of wood. When all totems have the same colour, the head gives the child a toy of that colour. The
/// totems of <see cref="HungryMasks"/> must have the colour of one toy instead.
/// </summary>
public static class GivingTotems
{
    private const float TOTEM_SPACING = 156; // pixels
    private const float TEETH_HEIGHT = 52; // pixels from the middle of the mouth up to the teeth, from which the toy hangs
    private const float SECONDS_TO_TINT = 0.5f;

    private static readonly Asset<SocketTag> _prizeTag = SocketTagValues.DefineTag("TOTEM_PRIZE");

    /// <summary>Adds three totems, and the head with its hands.</summary>
    /// <param name="x">The x of the middle totem.</param>
    public static void AddGivingTotems(this Stage room, float x, float y, float headX)
    {
        CorvelleSecondTotems riddle = room.AddGroup("Giving totems").Add<CorvelleSecondTotems>();
        riddle.allColors = [Totems.Red, Totems.Yellow, Totems.Green, Totems.Blue, Totems.Pink];
        Clickable[] totems = room.AddTotems([TotemMonkey, TotemFrog, TotemToucan], [x - TOTEM_SPACING, x, x + TOTEM_SPACING], y);

        // After pink, the next tap brings red again. So the child gets the first toy after a single tap on the third totem.
        riddle.totems = [WithColor(totems[0], Totems.Red), WithColor(totems[1], Totems.Red), WithColor(totems[2], Totems.Pink)];

        (Piece face, Holder waiting) = room.AddGivingHead(headX, y);
        riddle.spawner = waiting.Socket; // holds the toys that are still to be given
        riddle.spawningPoint = room.AddGivingHands(headX, y + 106, face).Socket;

        CorvelleSecondTotems.TotemIndex WithColor(Clickable totem, Color color) =>
            new() { clickable = totem, index = riddle.allColors.IndexOf(color) };
    }

    /// <summary>Adds the head, which holds its toys in its mouth. A toy that is put back there can be given again.</summary>
    /// <returns>The front of the head, and the holder for the toys in its mouth.</returns>
    private static (Piece Face, Holder Waiting) AddGivingHead(this Stage room, float x, float y)
    {
        Piece head = room.AddFurniture("Giving head", x, y, shadowRadius: 120).DrawnAsIfAtY(y - 6).Layers(GiverBack);
        Holder waiting = head.AddQueue(0, -32, _prizeTag, seconds: 1.5f).Snapping(Snap.PivotToSocket, Snap.AlignToSocket).HidesBelow(32);
        ReceiveData hanging = waiting.Socket.receiveData;
        hanging.percentY = 1; // the upper edge of a toy comes to the teeth
        hanging.snapOffset = Board.Offset(0, -TEETH_HEIGHT);
        Piece face = head.AddGroup("Face").Layers(GiverFront);
        face.KeepsTouchesFrom(waiting);
        face.WobblesWhenTapped(Sounds.Tap.Wood);
        face.Put(MaskVines, 0, -11).Scaled(0.74f); // they show that no finger can take the toy in the mouth
        head.AddShelf(left: -72, right: 72, y: -330);
        head.AddFoothold(0, -330).ForChildren();
        head.AddMouth(0, -64, width: 150, height: 90).WithoutPreview().HeldOver.Wobbles(face);
        waiting.GivenByFinger.Sounds(Sounds.Food.Slurp).Wobbles(face);
        waiting.AddPrizes();
        return (face, waiting);
    }

    /// <summary>Adds the toys that the head gives, in this order.</summary>
    private static void AddPrizes(this Holder waiting)
    {
        waiting.AddToy(NewPrize(PrizeParrot, Sounds.PirateBay.Parrot));
        waiting.AddToy(NewPrize(PrizeUkulele, Sounds.ToyMusic.Guitar).PlayedWhenGiven());
        waiting.AddToy(NewPrize(PrizeTurtle, Sounds.Toy.Squeak));
        waiting.AddToy(NewPrize(PrizeUmbrella, Sounds.Tap.Boing));
    }

    /// <summary>Adds the hands that hold out the toy.</summary>
    /// <param name="face">The front of the head, which wobbles when the hands get a toy.</param>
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

    /// <summary>Makes a toy for the head, which <see cref="CorvelleSecondTotems"/> can give any colour.</summary>
    private static Toy NewPrize(Picture picture, SoundAsset voice)
    {
        Toy prize = Toy.FromPicture(picture, Stuff.Wood).SoundsWhenTapped(voice).FitsInto(_prizeTag);
        prize.Tapped.Hops(height: 20);
        prize.Root.Add<DataHolderColor>().values = [Color.White]; // tells other props the colour
        ActionSpriteTint paint = prize.Root.Add<ActionSpriteTint>();
        paint.tint = new(Color.White, Color.White, recursive: true);
        paint.target = prize.Look.Transform;
        paint.property.duration = SECONDS_TO_TINT;
        return prize;
    }
}
