using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>Who is aboard the flying ship, what lies on its deck, and who looks out of its portholes.</summary>
internal static class BayShip
{
    private const float BY_THE_WATER = PirateBay.WATERLINE - 50;

    // The deck counts from the middle of the ship.
    public static void AddCrew(this Stage room, FlyingShip ship)
    {
        Surface deck = ship.Deck;
        deck.Person(BayCrew.Captain, -264);
        deck.Person(BayCrew.Diver, -640).Holds(Clothes.Goggles.Make());
        deck.Person(BayCrew.Mate, -40).Carries(BayCrew.CabinBaby, Side.Right);
        deck.Toy(ToyInstruments.Drum, -392);
        deck.Toy(ToyInstruments.Accordion, -342);
        deck.AddProvisions("Ship's provisions", -140, 0, Foods.Pineapple, Foods.Coconut, Foods.Banana, Foods.Mango);
        deck.Toy(CuddlyToys.TeddyBear, 30);
        deck.Toy(Telescopes.Spyglass, -525);
        deck.Toy(Pictures.ShipDeck.BottleRed, Stuff.Glass, -432, high: 56)
            .Opaque(spout: (0, -54)).NeverRunsOut().Holds(Drinks.BerryJuice).Tapped.Swings();
        room.AddConfettiCannon(PirateBay.SHIP + 420, PirateBay.DECK + 3);
        Piece roof = room.Stand("Cabin's roof", PirateBay.SHIP - 500, PirateBay.DECK - 238).AtDepth(PirateBay.DECK + 1);
        roof.Shelf(-90, 130, 4);
        roof.Seat(76, 4, width: 130);
        roof.AnimalPlace(0, 0).Take(SittingAnimals.New("Parrot", Sounds.Bay.Parrot, size: 0.8f, ParrotTeal1, ParrotTeal2, ParrotTeal3));
        room.AddFaceInPorthole("Porthole", Icons.CatFace, Sounds.Animal.Cat, -442, PirateBay.DECK - 118);
        room.AddFaceInPorthole("First porthole", Icons.Octopus, Sounds.Water.Bubbles, -604, BY_THE_WATER);
        room.AddFaceInPorthole("Second porthole", Icons.MonkeyFace, Sounds.Isle.Monkey, -490, BY_THE_WATER);
        room.AddFaceInPorthole("Third porthole", Icons.Frog, Sounds.Animal.Frog, 391, BY_THE_WATER);
        room.AddFaceInPorthole("Fourth porthole", Icons.Ghost, Sounds.Ghost.Giggle, 505, BY_THE_WATER);
    }

    private static void AddConfettiCannon(this Stage room, float x, float y)
    {
        Piece cannon = room.Stand("Confetti cannon", x, y).Layers(CannonCarriage);
        Piece barrel = cannon.Thing("Barrel", -6, -74).Layers(CannonBarrel);
        Piece bang = cannon.Thing("Bang", 74, -124);
        Switch shot = cannon.AddMuzzle(62, -92, range: 320);
        cannon.TouchArea(0, -70, 190, 150).Pressed().TurnsOn(shot).Hops(barrel, height: -8, sideways: -22, seconds: 0.5f)
            .Sounds(Sounds.Bay.Pop).Puffs(Puff.Confetti, 84, -130).FlashesThrough(bang, 0.18f, Confetti1, Confetti2, Confetti3);
    }

    // Somebody else looks out of each.
    private static void AddFaceInPorthole(this Stage room, string name, Picture look, SoundAsset voice, float x, float y)
    {
        Piece porthole = room.Stand(name, PirateBay.SHIP + x, y).AtDepth(PirateBay.DECK + 1);
        Piece face = porthole.Thing("Face");
        face.Put(look, 0, 2).High(44);
        porthole.TouchArea(0, -20, 80, 80).Pressed().Flashes(face, 1.4f).Wobbles(face).Sounds(voice);
    }
}
