using Content.Animals;
using Content.Castle;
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
        Holder passenger = pumpkin.Seat(0, -24);
        passenger.Given.Hops(pumpkin, height: 16).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles, 0, -60);
        pumpkin.Put(SeatPumpkinFront).Answers(Sounds.Tap.Boing);
    }

    public static void AddFairToys(this Stage room)
    {
        room.Toy(Icons.MirrorBall, Stuff.Glass, 90, 738, high: 50).Says(Sounds.Magic.Sparkle).Tapped.Spins();
        room.Toy(Icons.Bucket, Stuff.Plastic, 210, 738, high: 46);
        room.Take(FairTickets.New(TicketWheel), 330, 736);
        room.Take(FairTickets.New(TicketCarousel), 540, 728).Leaning(-10);
        room.Food(Icons.Popcorn, 620, 738, high: 58);
        room.Toy(Icons.Yarn, Stuff.Cloth, 740, 736, high: 40).Tapped.Spins();
        room.Food(Icons.Lollipop, 850, 738, high: 54);
        room.Food(Icons.SoftIceCream, 1050, 738, high: 58);
        room.Food(Icons.Pretzel, 1150, 738, high: 40);
        room.Take(FairTickets.New(TicketSlide), 1250, 738).Leaning(8);
        room.Coin(1350, 744);
        room.Food(Icons.Doughnut, 1530, 738, high: 40);
        room.Toy(Icons.Camera, Stuff.Plastic, 1640, 740, high: 42).Says(Sounds.Switch.Button);
        room.Food(Icons.HotDog, 1870, 740, high: 38);
        room.Toy(Icons.Drum, Stuff.Wood, 2050, 738, high: 50).Says(Sounds.Play.DrumRoll).Tapped.Puffs(Puff.Notes, 0, -50);
        room.Food(Icons.Waffle, 2290, 740, high: 40);
        room.Puppet(PuppetQueen1, PuppetQueen2, Sounds.Fair.Queen, 2346, 738);
        room.Puppet(PuppetKnight1, PuppetKnight2, Sounds.Fair.Knight, 2596, 742);
        room.Toy(Icons.YoYo, Stuff.Wood, 2130, 740, high: 40).Says(Sounds.Tap.Spin).Tapped.Hops(height: 60);
        room.Toy(Icons.Kite, Stuff.Cloth, 2800, 738, high: 56).Says(Sounds.Handle.Throw).Tapped.Hops(height: 160, seconds: 1.4f);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 2900, 738, high: 46).Bouncy()
            .Says(Sounds.Playground.Kick).Tapped.Hops(height: 110);
        room.Pet(Species.Cat, 2690, 744);
        room.Toy(Icons.Maracas, Stuff.Wood, 3270, 740, high: 50).Says(Sounds.Play.Maracas).Tapped.Puffs(Puff.Notes, 0, -40);
        room.Food(Icons.FrenchFries, 3360, 738, high: 50);
        room.Toy(Icons.PartyPopper, Stuff.Paper, 3460, 738, high: 50).Says(Sounds.Bay.Pop).Tapped.Puffs(Puff.Confetti, 20, -50);
        room.Toy(Icons.Luggage, Stuff.Plastic, 3700, 738, high: 60).Says(Sounds.Handle.Zip);
        room.Toy(Icons.Umbrella, Stuff.Cloth, 3900, 738, high: 60).Tapped.Spins();
        room.Toy(Icons.Trumpet, Stuff.LightMetal, 3800, 742, high: 44).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -40);
    }

    private static void Plush(this Surface board, Picture animal, float x, SoundAsset voice) =>
        board.Toy(animal, Stuff.Plush, x).Doll().Says(voice).Tapped.Hops(height: 24);
}
