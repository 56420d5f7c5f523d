namespace Content;

/// <summary>
/// The daily gifts of the game at home: a toy or a new look for furniture on each of the first seven days on which a child plays. A gift
/// waits in its room, unseen, until the child collects it.
/// </summary>
/// <remarks>
/// The game under the sea gives other presents: <see cref="SeaGifts"/>. Both games play in the same rooms, which contain the presents of
/// both. So each present says which game gives it.
/// </remarks>
public static class DailyGifts
{
    public static readonly Present Dinosaur = new("Dinosaur", Pictures.Gifts.TRex, LivingRoom.Definition);
    public static readonly Present Sofa = new("Sofa", Looks.StarrySofa.Preview, LivingRoom.Definition);
    public static readonly Present Locomotive = new("Locomotive", Pictures.Gifts.Locomotive, LivingRoom.Definition);
    public static readonly Present Fridge = new("Fridge", Looks.CowFridge.Preview, Kitchen.Definition);
    public static readonly Present Kite = new("Kite", Pictures.Gifts.Kite, Kitchen.Definition);
    public static readonly Present Armchair = new("Armchair", Looks.DaisyArmchair.Preview, LivingRoom.Definition);
    public static readonly Present Unicorn = new("Unicorn", Pictures.Gifts.Unicorn, LivingRoom.Definition);

    /// <summary>The manager that offers the gifts of the running game. It also knows those of the other game.</summary>
    public static readonly Asset<DailyGiftManager> Manager = new("Managers/DailyGiftManager", () =>
    {
        DailyGiftManagerData home = WeekOf(App.HOME, Dinosaur, Sofa, Locomotive, Fridge, Kite, Armchair, Unicorn);
        DailyGiftManagerData sea = WeekOf(App.SEA, SeaGifts.Submarine, SeaGifts.Sofa, SeaGifts.Crab, SeaGifts.Lighthouse,
            SeaGifts.Whale, SeaGifts.Bed, SeaGifts.Narwhal);
        return new() { data = App.IsSea ? sea : home, otherWeeks = [App.IsSea ? home : sea] };
    });

    /// <summary>Makes this toy a daily gift. It is invisible until the child collects the gift, and then grows where it stands.</summary>
    public static Toy BecomesDailyGift(this Toy toy, Present present)
    {
        DailyGiftScalableDraggbale gift = toy.Root.AddGift<DailyGiftScalableDraggbale>(present);
        gift.audioClip = Sounds.Magic.Grow;
        toy.Transform.LocalScale = Vector3.Zero; // the gift component would hide the toy only in the game that gives it
        return toy;
    }

    /// <summary>
    /// Makes a look of some furniture a daily gift. The furniture can have that look once the child has collected the gift.
    /// </summary>
    /// <param name="looks">What <see cref="Looks.AddLooks"/> has returned for the furniture.</param>
    public static void AddLookAsDailyGift(this Piece looks, Look look, Present present) =>
        looks.AddGroup("Gift").AddGift<DailyGiftSkin>(present).skinTag = look;

    /// <param name="app">The identifier of the game that gives the presents.</param>
    /// <param name="presents">One for each of the seven days.</param>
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

    /// <summary>
    /// Adds the component that waits for the child to collect a present, and confetti for that moment. The caller has to hide a toy until
    /// then, by giving the toy, or what it comes in, a scale of 0.
    /// </summary>
    /// <typeparam name="T">It decides how the gift appears.</typeparam>
    internal static T AddGift<T>(this Piece piece, Present present) where T : DailyGiftBase, new()
    {
        T gift = piece.Named(present.ObjectName).Add<T>();
        gift.Guid = present.Identity;
        gift.appStatusController = piece.AddGiver(present);
        ParticleSystemEntity confetti = Puff.Confetti.AddTo(piece.AddGroup("Confetti", 0, -40));
        gift.GiftReceived!.Wire(confetti.Play);
        return gift;
    }

    /// <summary>Adds the component that names the game that gives a present. Only that game lets the child collect it.</summary>
    private static AppStatusController AddGiver(this Piece gift, Present present)
    {
        AppStatusController giver = gift.Add<AppStatusController>();
        giver.appInfoData = App.Family;
        giver.currentSelectedIndex = App.IndexInFamily(present.GivingGameId);
        return giver;
    }

    /// <summary>One daily gift: how it is offered, and where it waits.</summary>
    /// <param name="Name">Saved rooms find the gift by this name, so it must never change. No two gifts have the same.</param>
    /// <param name="Icon">The gift's picture in the window that offers it.</param>
    /// <param name="Room">The room in which the gift waits.</param>
    public sealed record Present(string Name, Picture Icon, RoomDefinition Room)
    {
        /// <summary>The number of the game that gives the present.</summary>
        public int GivingGameId { get; init; } = App.HOME_GAME_ID;

        /// <summary>The name of the object that waits in the room.</summary>
        public string ObjectName => $"Gift {Name}";

        /// <summary>Identifies that object. This is the hash of its name, filled up with zeros, and so the same in every world.</summary>
        internal Guid Identity => new(a: ObjectName.GetInt32Hash(), b: 0, c: 0, d: new byte[8]);

        internal Gift ToGift() =>
            new() { icon = Icon, reference = new(Identity), scene = Room.Value.SaveHierarchy, failSafeName = ObjectName };
    }
}
