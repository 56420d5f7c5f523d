using Content.Animals;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>Two animals of the witch: a cat that sleeps in a hat, and an owl that sleeps by day.</summary>
/// <remarks>Positions are pixels from the upper left corner of the kitchen; those of parts count from the foot of their prop.</remarks>
internal static class WitchKitchenPets
{
    private const float PAW_PRINT_ANGLE = -76; // degrees: the cat walked to the left, but the picture points upwards

    /// <summary>The tag of the hat's inside, in which the cat looks different from elsewhere.</summary>
    private static readonly Asset<SocketTag> _hatTag = SocketTagValues.DefineTag("CAT_HAT");

    // From the spilled potion to the hat.
    private static readonly (float X, float Y)[] _pawPrints = [(762, 640), (716, 662), (668, 640), (622, 662), (576, 642), (532, 656)];

    public static void AddWitchPets(this Stage room)
    {
        room.AddCatInHat(462, 608);
        room.AddGroup("Spill", 846, 668).Layers(Spill).WobblesWhenPressed(Sounds.Tap.Jiggle);
        room.AddOwl(3924, 604);
    }

    /// <summary>Adds the cat's paw prints, which lead from a spilled potion to the hat.</summary>
    public static void AddPawPrints(this Backdrop scenery)
    {
        foreach ((float x, float y) in _pawPrints) scenery.Put(Footprint, x, y).Turned(PAW_PRINT_ANGLE).Scaled(1.15f).Glowing(amount: 0.7f);
    }

    /// <summary>Adds a hat with the cat in it.</summary>
    private static void AddCatInHat(this Stage room, float x, float y)
    {
        Piece hat = room.AddFurniture("Cat in a hat", x, y, shadowRadius: 120).Layers(CatHatEmpty);
        var bed = new Holder(hat.AddGroup("Bed"), Board.Box(-8, -76, width: 150, height: 130), _hatTag);
        bed.ReceivesWithSound(Sounds.Handling.Sit);
        bed.AddToy(NewCat());
        hat.AddShelf(left: -60, right: 44, y: -24).MadeOf(Grounds.Carpet);
    }

    /// <summary>
    /// Makes the cat, which sleeps. In its hat, only its head is seen, and a tap wakes it for a while. Elsewhere, the whole cat is seen: a
    /// tap wakes it, and the next lets it fall asleep again.
    /// </summary>
    private static Toy NewCat()
    {
        Toy cat = Toy.FromPicture(CatAsleep, Stuff.Plush).Named("Black cat");
        cat.SoundsWhenTapped(Sounds.Animal.Cat, Sounds.Animal.Purr).BehavesLikeDoll();
        Piece inHat = cat.Look.AddPivot("In the hat");
        Piece asleep = inHat.Put(CatHat1);
        Piece awake = inHat.Put(CatHatAwake);

        cat.Tapped.Cycles(cat.FirstPicture, CatAsleep, CatAwake);
        WakesBrieflyInHat(cat, inHat, asleep, awake);
        return cat.ShowsPoseIn(inHat, _hatTag); // in place of the first picture
    }

    /// <summary>
    /// Makes the cat look out of its hat for a while after a tap, take a deep breath, and sleep on. Another tap meanwhile keeps it awake
    /// for longer.
    /// </summary>
    private static void WakesBrieflyInHat(Toy cat, Piece inHat, Piece asleep, Piece awake)
    {
        const float AWAKE_SECONDS = 5;
        const float BREATH_SECONDS = 1.3f;

        Moment asleepAgain = cat.Tapped.ShowsBriefly(awake, AWAKE_SECONDS, inPlaceOf: asleep).After(AWAKE_SECONDS);
        Picture[] inAndOut = [CatHat2, CatHat1];
        ActionSpriteAnimator breath = inHat.AddFrameAnimation(asleep, BREATH_SECONDS, inAndOut).FromTheStart();
        asleepAgain.Does(breath.Execute);
    }

    private static void AddOwl(this Stage room, float x, float y)
    {
        Piece perch = room.AddFurniture("Owl's perch", x, y, shadowRadius: 50).Layers(OwlPerch);
        perch.AddShelf(left: -90, right: 90, y: -264).MadeOf(Grounds.Wood);
        perch.AddAnimalSpot(6, -264).AddToy(NewOwl());
    }

    /// <summary>Makes the owl, which is awake at night and hoots at a tap.</summary>
    private static Toy NewOwl()
    {
        const float HOOTING_SECONDS = 1.5f;

        (Toy owl, (Piece calm, Piece asleep, Piece awake, Piece hooting)) = Toy.WithParts("Owl", Stuff.Plush, look =>
        {
            Piece group = look.AddGroup("Calm");
            return (group, group.Put(OwlAsleep), group.Put(OwlAwake), look.Put(OwlHoot));
        });
        owl.Root.AtNight().Shows(awake).Hides(asleep);

        owl.SoundsWhenTapped(Sounds.Animal.Owl).Sits();
        owl.Tapped.Hops(height: 24).ShowsBriefly(hooting, HOOTING_SECONDS, inPlaceOf: calm);
        return owl;
    }
}
