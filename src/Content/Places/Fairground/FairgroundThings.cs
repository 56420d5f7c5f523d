using Content.Animals;
using Content.Castle;
using Content.Railway;
using static Content.Pictures.Fairground;

namespace Content;

/// <summary>What one finds and wins at its fair.</summary>
internal static class FairgroundThings
{
    public static void AddPuppets(this Surface stage)
    {
        stage.Puppet(PuppetKing1, PuppetKing2, Sounds.Fair.King, -84);
        stage.Puppet(PuppetDragon1, PuppetDragon2, Sounds.Fair.Dragon, 58);
    }

    public static void AddPrizes(this Surface[] boards)
    {
        boards[0].Plush(PlushFox, -88, Sounds.Animal.Puppy);
        boards[0].Plush(PlushRabbit, 0, Sounds.Toy.Squeak);
        boards[0].Plush(PlushBear, 88, Sounds.Animal.Purr);
        boards[1].Plush(PlushFrog, -88, Sounds.Animal.Frog);
        boards[1].Plush(PlushMouse, 0, Sounds.Animal.Mouse);
        boards[1].Plush(PlushCat, 88, Sounds.Animal.Cat);
        boards[2].Toy(Rosette, Stuff.Cloth, -84).Says(Sounds.Body.Clap).Tapped.Spins();
        boards[2].Toy(Icons.Trophy, Stuff.Metal, 8, high: 66).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Confetti, 0, -60);
        boards[2].Clothing(Clothes.Crown, 90);
    }

    /// <summary>A coach for the smallest, which nobody has put on the carousel yet.</summary>
    public static void AddPumpkin(this Stage room, float x, float y)
    {
        Piece pumpkin = room.Stand("Pumpkin", x, y, shadow: 60).Thing("Coach", 0, -44).Layers(SeatPumpkinBack);
        Holder passenger = pumpkin.Seat(0, -24).EndsBelow(62);
        passenger.Given.Hops(pumpkin, height: 16).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles, 0, -60);
        pumpkin.Put(SeatPumpkinFront).Answers(Sounds.Tap.Boing);
    }

    public static void AddFairToys(this Stage room)
    {
        AddLostTickets(room, 470, 736);
        AddCatWithItsWool(room, 790, 726);
        AddTreats(room, 1068, 738);
        AddShow(room, 2346, 738);
        AddPlaythings(room, 2860, 740);
        AddBand(room, 3330, 738);
        AddLuggage(room, 4070, 738);
    }

    /// <summary>Somebody was in a hurry to get to the carousel.</summary>
    private static void AddLostTickets(Stage room, float x, float y)
    {
        room.Take(FairTickets.New(TicketWheel), x - 30, y - 14).Leaning(-18);
        room.Take(FairTickets.New(TicketCarousel), x + 8, y + 2).Leaning(6);
        room.Take(FairTickets.New(TicketSlide), x + 52, y - 8).Leaning(22);
        room.Coin(x + 96, y + 8);
    }

    private static void AddTreats(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Popcorn, 84, x, y - 18), (Icons.Lollipop, 62, x + 50, y - 4), (Icons.Doughnut, 44, x + 20, y + 8),
        (Icons.SoftIceCream, 66, x + 860, y - 12), (Icons.HotDog, 42, x + 900, y + 4), (Icons.Pretzel, 46, x + 832, y + 6),
    ]);

    /// <summary>The puppets wait for their turn.</summary>
    private static void AddShow(Stage room, float x, float y)
    {
        room.Puppet(PuppetQueen1, PuppetQueen2, Sounds.Fair.Queen, x - 52, y - 12);
        room.Puppet(PuppetKnight1, PuppetKnight2, Sounds.Fair.Knight, x + 250, y + 4);
    }

    private static void AddPlaythings(Stage room, float x, float y)
    {
        room.Toy(Icons.Kite, Stuff.Cloth, x, y - 16, high: 92).Says(Sounds.Handle.Throw).Tapped.Hops(height: 160, seconds: 1.4f);
        room.Toy(Icons.SoccerBall, Stuff.Ball, x + 48, y + 4, high: 56).Bouncy()
            .Says(Sounds.Playground.Kick).Tapped.Hops(height: 110);
    }

    /// <summary>The cat has no eyes for the carousel.</summary>
    private static void AddCatWithItsWool(Stage room, float x, float y)
    {
        room.Pet(Species.Cat, x, y);
        room.Toy(Icons.Yarn, Stuff.Cloth, x + 58, y + 8, high: 46).Rolls().Tapped.Spins();
    }

    /// <summary>For the fireworks.</summary>
    private static void AddBand(Stage room, float x, float y)
    {
        room.Toy(Icons.Drum, Stuff.Wood, x, y - 12, high: 76).Says(Sounds.Play.DrumRoll).Tapped.Puffs(Puff.Notes, 0, -70);
        room.Toy(Icons.Trumpet, Stuff.LightMetal, x + 72, y - 2, high: 54).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -50);
        room.Toy(Icons.Maracas, Stuff.Wood, x - 50, y + 4, high: 56).Says(Sounds.Play.Maracas).Tapped.Puffs(Puff.Notes, 0, -50);
        room.Toy(Icons.PartyPopper, Stuff.Paper, x + 30, y + 8, high: 46).Says(Sounds.Bay.Pop).Tapped.Puffs(Puff.Confetti, 20, -50);
    }

    /// <summary>Presents for the castle.</summary>
    private static void AddLuggage(Stage room, float x, float y)
    {
        Holder suitcase = Suitcases.NewCoral().On(room, x, y - 6).Inside;
        suitcase.Toy(Icons.TeddyBear, Stuff.Plush, -24, high: 92).Doll();
        suitcase.Toy(Icons.Bouquet, Stuff.Plant, 28, high: 84);
        room.Toy(Icons.Umbrella, Stuff.Cloth, x + 80, y - 10, high: 84).Leaning(10).Tapped.Spins();
        room.Toy(Icons.Camera, Stuff.Plastic, x - 84, y + 4, high: 46).Says(Sounds.House.Camera);
    }

    private static void Plush(this Surface board, Picture animal, float x, SoundAsset voice) =>
        board.Toy(animal, Stuff.Plush, x).Doll().Says(voice).Tapped.Hops(height: 24);
}
