using Content.Music;
using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// Totems that change their colour at each tap. Some give a toy in the colour that they all show; others free the toy of that
/// colour from the mouth of a mask. Either one takes it back.
/// </summary>
public static class Totems
{
    private const float SIZE = 0.8f;
    private const float CREST = -240;
    private const float MOUTH = -34;
    private const float TEETH = 52; // above the lip of the giving head: whatever waits in it hangs below them
    private const float JAW = 18.9f; // the mask's mouth is that much lower than where it hangs
    private const float TINTS_IN = 0.5f; // seconds
    private const float CHEWS_EACH = 0.09f; // seconds

    private static readonly Asset<SocketTag> _prize = SocketTagValues.DefineTag("TOTEM_PRIZE");
    private static readonly Asset<SocketTag> _morsel = SocketTagValues.DefineTag("MASK_MORSEL");

    private static readonly Color _red = Color.Hex(0xff6f6f);
    private static readonly Color _yellow = Color.Hex(0xffcf3f);
    private static readonly Color _green = Color.Hex(0x57cf6a);
    private static readonly Color _blue = Color.Hex(0x4fc3e8);
    private static readonly Color _purple = Color.Hex(0xa97bf0);
    private static readonly Color _pink = Color.Hex(0xff7fb0);

    private static readonly Puff _sparks = new(
        "Totem sparks",
        new(TotemSpark1, TotemSpark2, TotemSpark3) { Count = 2, Size = 0.3f, Speed = 0.7f, Fan = 60, Spin = 40, Order = 4 });

    /// <summary>Adds three totems, and a head that gives a toy into its hands when all show one colour.</summary>
    public static void AddGivingTotems(this Stage room, float x, float y, float head)
    {
        CorvelleSecondTotems riddle = room.Thing("Giving totems").Add<CorvelleSecondTotems>();
        riddle.allColors = [_red, _yellow, _green, _blue, _pink];
        // A single tap on the last of them makes the first toy.
        foreach ((int index, (Picture look, SoundAsset voice)) in Voices(TotemMonkey, TotemFrog, TotemToucan))
        {
            Clickable totem = room.AddTotem(look, voice, x + (index - 1) * 156, y + 4);
            riddle.totems.Add(new() { clickable = totem, index = index == 2 ? riddle.allColors.Count - 1 : 0 });
        }

        Piece giver = room.Stand("Giving head", head, y, shadow: 120).AtDepth(y - 6).Layers(GiverBack);
        Holder waiting = giver.Queue(0, -32, _prize, seconds: 1.5f).Snapping(Snap.PivotToSocket, Snap.AlignToSocket).EndsBelow(32);
        ReceiveData hanging = waiting.Socket.receiveData;
        hanging.percentY = 1;
        hanging.snapOffset = Board.Offset(0, -TEETH);
        Piece face = giver.Thing("Face").Layers(GiverFront);
        face.Covers(waiting);
        face.Knocks(Sounds.Tap.Wood);
        face.Put(MaskVines, 0, -11).Scaled(0.74f); // no finger takes out what waits
        giver.Shelf(-72, 72, -330);
        giver.Footing(0, -330).ForChildren();
        giver.AddMouth(0, -64, width: 150, height: 90).WithoutPreview().Entered.Wobbles(face);
        waiting.Given.Sounds(Sounds.Food.Slurp).Wobbles(face);
        waiting.Take(NewPrize(PrizeParrot, Sounds.Bay.Parrot));
        waiting.Take(NewPrize(PrizeUkulele, Sounds.Play.Guitar).PlayedWhenGiven());
        waiting.Take(NewPrize(PrizeTurtle, Sounds.Toy.Squeak));
        waiting.Take(NewPrize(PrizeUmbrella, Sounds.Tap.Boing));

        Piece hands = room.Stand("Giving hands", head, y + 106, shadow: 80).Layers(GiverHandsBack);
        // Whoever sits in them makes room for the next gift.
        Holder given = new Holder(hands.Thing("Gift", 0, -12), Board.Box(0, -40, 150, 110), [_prize, .. Tags.Sitting]).TakesByPivot().Swapping();
        given.Socket.receiveData.snapDuration = 0;
        hands.Container(0, -12, width: 150, reach: 70);
        hands.Thing("Fingers").Layers(GiverHandsFront);
        given.Received.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Sparkles, 0, -40).Wobbles(face);
        riddle.spawner = waiting.Socket;
        riddle.spawningPoint = given.Socket;
    }

    /// <summary>Adds a mask, and three totems to its right that make it open its mouth.</summary>
    public static void AddHungryMask(this Stage room, float x, float y, params ReadOnlySpan<float> totems)
    {
        Piece mask = room.Stand("Hungry mask", x, y, shadow: 130);
        Holder belly = new Holder(mask.Thing("Belly", 0, MOUTH), Board.Box(0, -20, 170, 140), _morsel).Capacity(SocketBase.UNLIMITED);
        belly.Socket.disableElements = true;
        belly.Socket.receiveData.snapDuration = 0;
        mask.Put(MaskBack);
        Piece jaw = mask.Thing("Jaw", 0, MOUTH - JAW);
        Holder bite = new Holder(jaw.Thing("Bite", 0, JAW), Board.Box(0, 0, 1, 1), _morsel).TakesByPivot();
        bite.Socket.receiveData.snapDuration = 0;

        Piece[] frames =
            [.. (new Picture[] { MaskMouth1, MaskMouth2, MaskMouth3, MaskMouth4 }).Select(look => mask.Thing(look.Value.Name).Layers(look))];
        ActionGameObjectAnimator mouth = mask.Film(CHEWS_EACH, frames).FromTheStart();
        Piece vines = mask.Thing("Vines").Layers(MaskVines);
        vines.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).CountsAsTap();
        Piece face = mask.Thing("Face").Layers(MaskFront);
        face.TouchArea(0, -225, 210, 170).Pressed().Wobbles().Sounds(Sounds.Play.Drum);
        mask.When(mouth.animationExecute).Sounds(Sounds.Food.Slurp);
        belly.Given.Sounds(Sounds.Food.Slurp).Wobbles(face);
        mask.AddMouth(0, -78, width: 180, height: 100).WithoutPreview().Entered.Wobbles(face); // it is hungry for fruit as well

        CorvelleSecodTotemsv2 riddle = mask.Add<CorvelleSecodTotemsv2>();
        riddle.colorList =
        [
            new() { colorValue = _green, colorEnum = CorvelleSecodTotemsv2.Colors.green },
            new() { colorValue = _purple, colorEnum = CorvelleSecodTotemsv2.Colors.purple },
            new() { colorValue = _red, colorEnum = CorvelleSecodTotemsv2.Colors.red },
            new() { colorValue = _blue, colorEnum = CorvelleSecodTotemsv2.Colors.blue },
            new() { colorValue = _yellow, colorEnum = CorvelleSecodTotemsv2.Colors.yellow },
        ];
        foreach ((int index, (Picture look, SoundAsset voice)) in Voices(TotemTurtle, TotemCat, TotemOwl))
            riddle.totemList.Add(new() { totemClickable = room.AddTotem(look, voice, totems[index], y + 4), index = index == 2 ? 0 : 1 });
        riddle.spawner = belly.Socket;
        riddle.spawningPoint = bite.Socket;
        riddle.maskClick = vines.Clickable;
        riddle.mouth = mouth;

        foreach ((Picture look, string colour, SoundAsset voice) in (ReadOnlySpan<(Picture, string, SoundAsset)>)
            [
                (ToyPurple, "purple", Sounds.Tap.Jiggle), (ToyGreen, "green", Sounds.Animal.Frog), (ToyBlue, "blue", Sounds.Water.Bubbles),
                (ToyRed, "red", Sounds.Tap.Rattle), (ToyYellow, "yellow", Sounds.Animal.Chick),
            ])
            belly.Take(NewMorsel(look, colour, voice));
    }

    private static IEnumerable<(int, (Picture, SoundAsset))> Voices(params Picture[] looks) =>
        looks.Zip(new SoundAsset[] { Sounds.Play.XylophoneKeys[0], Sounds.Play.XylophoneKeys[2], Sounds.Play.XylophoneKeys[4] }).Index();

    private static Clickable AddTotem(this Stage room, Picture look, SoundAsset voice, float x, float y)
    {
        Piece totem = room.Stand(look.Value.Name, x, y, shadow: 42);
        Piece figure = totem.Thing("Figure").Scaled(SIZE);
        Piece glow = figure.Joint("Glow", 0, CREST).Glowing();
        glow.Put(TotemHalo, 0, -CREST).IgnoredByFingers();
        glow.Put(TotemCrest, 0, -CREST).InOrder(1);
        glow.Put(TotemGem, 0, -CREST).InOrder(3);
        figure.Put(look).InOrder(2);
        ParticleSystemEntity sparks = _sparks.StreamFrom(glow, perSecond: 1.6f);
        sparks.autoPlay = true;
        sparks.lifetime = new Vector2(0.9f, 1.3f);
        totem.Pressed().Wobbles(figure).Sounds(voice).CountsAsTap();
        return totem.Clickable;
    }

    private static Toy NewPrize(Picture look, SoundAsset voice)
    {
        Toy prize = Toy.Loose(look, Stuff.Wood).Says(voice).Tagged(_prize);
        prize.Tapped.Hops(height: 20);
        prize.Root.Add<DataHolderColor>().values = [Color.White];
        ActionSpriteTint paint = prize.Root.Add<ActionSpriteTint>();
        paint.tint = new(Color.White, Color.White, recursive: true);
        paint.target = prize.Look.Transform;
        paint.property.duration = TINTS_IN;
        return prize;
    }

    private static Toy NewMorsel(Picture look, string colour, SoundAsset voice)
    {
        Toy toy = Toy.Loose(look, Stuff.Plush).Says(voice).Tagged(_morsel);
        toy.Tapped.Hops(height: 24);
        toy.Root.Add<DataHolderString>().values = [colour];
        return toy;
    }
}
