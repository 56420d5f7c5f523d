using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>
/// What is on the flying pirate ship: its crew and their things on the deck, a confetti cannon, a parrot on the cabin's roof, and animals
/// behind the portholes.
/// </summary>
/// <remarks>
/// Every x is in pixels from the middle of the ship. A y that is given with PirateBay.DECK_Y or WATERLINE_Y counts from the upper edge of
/// the bay. Within a prop, both count from the prop's pivot.
/// </remarks>
internal static class BayShip
{
    private const float LOWER_PORTHOLE_Y = PirateBay.WATERLINE_Y - 50;

    // Depths. The ship itself is drawn at the y of its deck, and the people on the deck just in front of that.
    private const float IN_FRONT_OF_SHIP = PirateBay.DECK_Y + 1;
    private const float IN_FRONT_OF_PEOPLE = PirateBay.DECK_Y + 3;

    /// <summary>Adds everything on the ship and in its portholes.</summary>
    public static void FurnishShip(this Stage room, FlyingShip ship)
    {
        FurnishDeck(ship.Deck);
        AddConfettiCannon(room, 420);
        FurnishCabinRoof(room);

        // One porthole is in the cabin, and four are in the hull.
        AddFaceInPorthole(room, "Porthole", Icons.CatFace, Sounds.Animal.Cat, -442, PirateBay.DECK_Y - 118);
        AddFaceInPorthole(room, "First porthole", Icons.Octopus, Sounds.Water.Bubbles, -604, LOWER_PORTHOLE_Y);
        AddFaceInPorthole(room, "Second porthole", Icons.MonkeyFace, Sounds.PuzzleIsland.Monkey, -490, LOWER_PORTHOLE_Y);
        AddFaceInPorthole(room, "Third porthole", Icons.Frog, Sounds.Animal.Frog, 391, LOWER_PORTHOLE_Y);
        AddFaceInPorthole(room, "Fourth porthole", Icons.Ghost, Sounds.Ghost.Giggle, 505, LOWER_PORTHOLE_Y);
    }

    private static void FurnishDeck(Surface deck)
    {
        deck.AddPerson(BayCrew.Captain, -264);
        deck.AddPerson(BayCrew.Diver, -640).Holds(Clothes.Goggles.Make());
        deck.AddPerson(BayCrew.Mate, -40).Carries(BayCrew.CabinBaby, Side.Right);
        deck.AddToy(ToyInstruments.Drum, -392);
        deck.AddToy(ToyInstruments.Accordion, -342);
        deck.AddProvisions("Ship's provisions", x: -140, y: 0, Foods.Pineapple, Foods.Coconut, Foods.Banana, Foods.Mango);
        deck.AddToy(CuddlyToys.TeddyBear, 30);
        deck.AddToy(Telescopes.Spyglass, -525);

        Toy bottle = deck.AddToy(Pictures.ShipDeck.BottleRed, Stuff.Glass, -432, height: 56);
        bottle.BecomesOpaqueVessel(spout: (0, -54)).NeverRunsOut().Holds(Drinks.BerryJuice);
        bottle.Tapped.Swings();
    }

    private static void FurnishCabinRoof(Stage room)
    {
        Piece roof = room.AddFurniture("Cabin's roof", PirateBay.SHIP_X - 500, PirateBay.DECK_Y - 238).DrawnAsIfAtY(IN_FRONT_OF_SHIP);
        roof.AddShelf(left: -90, right: 130, y: 4);
        roof.AddSeat(76, 4, width: 130);
        Holder perch = roof.AddAnimalSpot(0, 0);
        perch.AddToy(SittingAnimals.New("Parrot", Sounds.PirateBay.Parrot, size: 0.8f, ParrotTeal1, ParrotTeal2, ParrotTeal3));
    }

    /// <summary>Adds a cannon that shoots confetti at a touch, and a ball that a child has put into its barrel.</summary>
    private static void AddConfettiCannon(Stage room, float x)
    {
        Piece cannon = room.AddFurniture("Confetti cannon", PirateBay.SHIP_X + x, IN_FRONT_OF_PEOPLE).Layers(CannonCarriage);
        Piece barrel = cannon.AddGroup("Barrel", -6, -74).Layers(CannonBarrel);
        Piece bang = cannon.AddGroup("Bang", 74, -124);
        Switch shot = cannon.AddMuzzle(62, -92, range: 320);

        Moment touched = cannon.TouchArea(0, -70, width: 190, height: 150).Pressed();
        touched.TurnsOn(shot);
        touched.Hops(barrel, height: -8, sideways: -22, seconds: 0.5f); // the recoil
        touched.Sounds(Sounds.PirateBay.ConfettiCannon).Puffs(Puff.Confetti, 84, -130)
            .FlashesThrough(bang, secondsEach: 0.18f, Confetti1, Confetti2, Confetti3);
    }

    /// <summary>Adds a porthole out of which an animal looks at a touch.</summary>
    private static void AddFaceInPorthole(Stage room, string name, Picture look, SoundAsset voice, float x, float y)
    {
        Piece porthole = room.AddFurniture(name, PirateBay.SHIP_X + x, y).DrawnAsIfAtY(IN_FRONT_OF_SHIP);
        Piece face = porthole.AddGroup("Face");
        face.Put(look, 0, 2).ScaledToHeight(44);
        porthole.TouchArea(0, -20, width: 80, height: 80).Pressed().ShowsBriefly(face, seconds: 1.4f).Wobbles(face).Sounds(voice);
    }
}
