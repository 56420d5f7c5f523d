namespace Content;

/// <summary>The week of gifts: toys that grow out of nothing, and new looks for the furniture. Each game has its own.</summary>
public static class DailyGifts
{
    public static readonly Present Dinosaur = new("Dinosaur", Pictures.Gifts.TRex, LivingRoom.Definition);
    public static readonly Present Sofa = new("Sofa", Looks.StarrySofa.Preview, LivingRoom.Definition);
    public static readonly Present Locomotive = new("Locomotive", Pictures.Gifts.Locomotive, LivingRoom.Definition);
    public static readonly Present Fridge = new("Fridge", Looks.CowFridge.Preview, Kitchen.Definition);
    public static readonly Present Kite = new("Kite", Pictures.Gifts.Kite, Kitchen.Definition);
    public static readonly Present Armchair = new("Armchair", Looks.DaisyArmchair.Preview, LivingRoom.Definition);
    public static readonly Present Unicorn = new("Unicorn", Pictures.Gifts.Unicorn, LivingRoom.Definition);

    public static readonly Asset<DailyGiftManager> Manager = new("Managers/DailyGiftManager", () =>
    {
        DailyGiftManagerData home = WeekOf(App.HOME, Dinosaur, Sofa, Locomotive, Fridge, Kite, Armchair, Unicorn);
        DailyGiftManagerData sea = WeekOf(App.SEA, SeaGifts.Submarine, SeaGifts.Sofa, SeaGifts.Crab, SeaGifts.Lighthouse,
            SeaGifts.Whale, SeaGifts.Bed, SeaGifts.Narwhal);
        return new() { data = App.IsSea ? sea : home, otherWeeks = [App.IsSea ? home : sea] };
    });

    /// <summary>It cannot be seen until that gift is collected, and then grows where it stands.</summary>
    public static Toy BecomesDailyGift(this Toy toy, Present present)
    {
        DailyGiftScalableDraggbale gift = toy.Root.AddGift<DailyGiftScalableDraggbale>(present);
        gift.audioClip = Sounds.Magic.Grow;
        toy.Transform.LocalScale = Vector3.Zero; // from the start, for the other game leaves it as it is
        return toy;
    }

    /// <summary>That look arrives here when the gift is collected.</summary>
    public static void AddLookAsDailyGift(this Piece wardrobe, Look look, Present present) =>
        wardrobe.AddGroup("Gift").AddGift<DailyGiftSkin>(present).skinTag = look;

    private static DailyGiftManagerData WeekOf(string app, params Present[] presents)
    {
        Gift[] days = [.. presents.Select(present => present.ToGift())];
        return new()
        {
            bundleId = app,
            menuPrefab = GiftPopup.Template,
            day1 = days[0],
            day2 = days[1],
            day3 = days[2],
            day4 = days[3],
            day5 = days[4],
            day6 = days[5],
            day7 = days[6],
            roomsWithGifts = [.. presents.Select(present => present.Room.Value).Distinct()],
        };
    }

    internal static T AddGift<T>(this Piece piece, Present present) where T : DailyGiftBase, new()
    {
        T gift = piece.Named(present.ObjectName).Add<T>();
        gift.Guid = present.Identity;
        AppStatusController giver = gift.appStatusController = piece.Add<AppStatusController>();
        giver.appInfoData = App.Family;
        giver.currentSelectedIndex = App.IndexInFamily(present.GivenBy);
        ParticleSystemEntity confetti = Puff.Confetti.AddTo(piece.AddGroup("Confetti", 0, -40));
        gift.GiftReceived!.Wire(confetti.Play);
        return gift;
    }

    /// <param name="Name">Saved rooms know the gift by it: it never changes.</param>
    /// <param name="Icon">Its picture in the popup.</param>
    /// <param name="Room">Where it waits.</param>
    public sealed record Present(string Name, Picture Icon, RoomDefinition Room)
    {
        /// <summary>The game that has it in its week.</summary>
        public int GivenBy { get; init; } = App.HOME_GAME_ID;

        public string ObjectName => $"Gift {Name}";

        internal Guid Identity => new(ObjectName.GetInt32Hash(), 0, 0, new byte[8]);

        internal Gift ToGift() =>
            new() { icon = Icon, reference = new(Identity), scene = Room.Value.SaveHierarchy, failSafeName = ObjectName };
    }
}
