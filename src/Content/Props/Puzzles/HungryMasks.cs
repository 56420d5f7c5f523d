using static Content.Pictures.PuzzleIsland;
using MaskColor = Framework.Custom.CorvelleSecodTotemsv2.Colors;

namespace Content.Puzzles;

/// <summary>
/// A riddle with three totems and a mask, which has a toy in its mouth. A child can take the toy when all totems have its colour. Then the
/// next toy comes out of the belly into the mouth. The mask also eats fruit.
/// </summary>
public static class HungryMasks
{
    private const float MOUTH_Y = -34; // pixels
    private const float BITE_DROP = 18.9f; // pixels: CorvelleSecodTotemsv2 always moves the holder in the mouth this far below its parent
    private const float SECONDS_PER_CHEWING_FRAME = 0.09f;

    private static readonly Asset<SocketTag> _morselTag = SocketTagValues.DefineTag("MASK_MORSEL"); // for the toys of the mask

    /// <summary>Adds the mask by the middle of its foot, and the three totems that set the toy free.</summary>
    /// <param name="totemXs">Where the totems stand.</param>
    public static void AddHungryMask(this Stage room, float x, float y, params ReadOnlySpan<float> totemXs)
    {
        Piece mask = room.AddFurniture("Hungry mask", x, y, shadowRadius: 130);
        Holder belly = mask.AddBelly();
        mask.Put(MaskBack);
        Holder bite = mask.AddBite();
        ActionGameObjectAnimator chewing = mask.AddMouthPictures();
        Piece vines = mask.AddGroup("Vines").Layers(MaskVines);
        vines.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).CountsAsTap();
        Piece face = mask.AddGroup("Face").Layers(MaskFront);
        face.TouchArea(0, -225, width: 210, height: 170).Pressed().Wobbles().Sounds(Sounds.ToyMusic.Drum);
        mask.When(chewing.animationExecute).Sounds(Sounds.Food.Slurp);
        belly.GivenByFinger.Sounds(Sounds.Food.Slurp).Wobbles(face);
        mask.AddMouth(0, -78, width: 180, height: 100).WithoutPreview().HeldOver.Wobbles(face); // for fruit

        CorvelleSecodTotemsv2 riddle = mask.Add<CorvelleSecodTotemsv2>();
        riddle.colorList = NewColors();
        Clickable[] totems = room.AddTotems([TotemTurtle, TotemCat, TotemOwl], totemXs, y);

        // The first toy is purple, which comes after green. So a single tap on the third totem sets the toy free.
        riddle.totemList =
            [WithColor(totems[0], MaskColor.purple), WithColor(totems[1], MaskColor.purple), WithColor(totems[2], MaskColor.green)];
        riddle.spawner = belly.Socket; // the toys that come next
        riddle.spawningPoint = bite.Socket; // the toy in the mouth
        riddle.maskClick = vines.Clickable; // the vines cover that toy until it is free
        riddle.mouth = chewing;
        belly.AddMorsels();

        CorvelleSecodTotemsv2.Totem WithColor(Clickable totem, MaskColor color) =>
            new() { totemClickable = totem, index = riddle.colorList.FindIndex(entry => entry.colorEnum == color) };
    }

    /// <summary>Adds the holder for the toys that come into the mouth later. They can't be seen there.</summary>
    private static Holder AddBelly(this Piece mask)
    {
        Holder belly = new Holder(mask.AddGroup("Belly", 0, MOUTH_Y), Board.Box(0, -20, width: 170, height: 140), _morselTag)
            .Capacity(SocketBase.UNLIMITED);
        belly.Socket.disableElements = true; // no finger can touch what is in the belly
        belly.Socket.receiveData.snapDuration = 0;
        return belly;
    }

    /// <summary>Adds the holder for the toy in the mouth. Only the riddle puts toys there.</summary>
    private static Holder AddBite(this Piece mask)
    {
        Piece jaw = mask.AddGroup("Jaw", 0, MOUTH_Y - BITE_DROP); // so the toy is at MOUTH_Y
        Holder bite = new Holder(jaw.AddGroup("Bite", 0, BITE_DROP), Board.Box(0, 0, width: 1, height: 1), _morselTag).RequiresExactAim();
        bite.Socket.receiveData.snapDuration = 0;
        return bite;
    }

    /// <summary>Adds the pictures of the mouth.</summary>
    /// <returns>The action that makes the mouth chew.</returns>
    private static ActionGameObjectAnimator AddMouthPictures(this Piece mask)
    {
        Picture[] pictures = [MaskMouth1, MaskMouth2, MaskMouth3, MaskMouth4];
        Piece[] frames = [.. pictures.Select(picture => mask.AddGroup(picture.Value.Name).Layers(picture))];
        return mask.AddPartAnimation(SECONDS_PER_CHEWING_FRAME, frames).FromTheStart();
    }

    /// <summary>Returns the colours of the totems, in the order in which taps bring them.</summary>
    private static List<CorvelleSecodTotemsv2.ColorWithEnum> NewColors() =>
    [
        new() { colorValue = Totems.Green, colorEnum = MaskColor.green },
        new() { colorValue = Totems.Purple, colorEnum = MaskColor.purple },
        new() { colorValue = Totems.Red, colorEnum = MaskColor.red },
        new() { colorValue = Totems.Blue, colorEnum = MaskColor.blue },
        new() { colorValue = Totems.Yellow, colorEnum = MaskColor.yellow },
    ];

    /// <summary>Adds the toys of the mask, in the order in which they come into its mouth.</summary>
    private static void AddMorsels(this Holder belly)
    {
        belly.AddToy(NewMorsel(ToyPurple, MaskColor.purple, Sounds.Tap.Jiggle));
        belly.AddToy(NewMorsel(ToyGreen, MaskColor.green, Sounds.Animal.Frog));
        belly.AddToy(NewMorsel(ToyBlue, MaskColor.blue, Sounds.Water.Bubbles));
        belly.AddToy(NewMorsel(ToyRed, MaskColor.red, Sounds.Tap.Rattle));
        belly.AddToy(NewMorsel(ToyYellow, MaskColor.yellow, Sounds.Animal.Chick));
    }

    /// <summary>Makes a toy for the mask.</summary>
    /// <param name="color">The colour that sets the toy free.</param>
    private static Toy NewMorsel(Picture picture, MaskColor color, SoundAsset voice)
    {
        Toy morsel = Toy.FromPicture(picture, Stuff.Plush).SoundsWhenTapped(voice).FitsInto(_morselTag);
        morsel.Tapped.Hops(height: 24);
        morsel.Root.Add<DataHolderString>().values = [$"{color}"]; // CorvelleSecodTotemsv2 reads the name of the colour
        return morsel;
    }
}
