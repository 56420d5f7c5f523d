using Content;

namespace Play;

/// <summary>
/// The save folder of each release must always open: here are the first one's, the last one's and that of this build.
/// <c>scripts/keep-save</c> plays and keeps another, as a release's last step. Never replace one: mend the game instead.
/// </summary>
public class KeptSaveTests() : PresentsTest(LivingRoom.Definition)
{
    private const string OLDER_BUILD = "1";

    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "KeptSaves");

    public static TheoryData<string> EveryRelease => [.. new DirectoryInfo(_folder).GetFiles().Select(save => save.Name)];

    /// <summary>
    /// If the things of a save of the present build are lost or broken, a place has changed since: raise the build version.
    /// </summary>
    [Theory, MemberData(nameof(EveryRelease))]
    public void A_world_of_an_earlier_release_opens_on_the_places_of_now_or_if_none_has_changed_as_it_was(string release)
    {
        string roomsFolder = Saves.GetRoomsPath();
        string commonFile = Saves.GetCommonPath();
        Game.Dispose();
        Directory.Delete(Device.Folders.Root, recursive: true);
        PackedFolder.Unpack(Path.Combine(_folder, release), Device.Folders.Root);
        Census kept = Census.OfFiles(roomsFolder);
        Assert.NotEmpty(kept.Things);
        string build = Json.Read<CommonData>(File.ReadAllText(commonFile)).buildVersionInfos[0].buildNumber;

        RestartGame();
        AwaitRoom(MainMenu.Definition);
        bool isOfThisBuild = build == Saves.BuildVersion;
        Assert.All(Places, place => Assert.Equal(isOfThisBuild, place.Value.RoomSaver.IsRoomSaved()));
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            AssertNone(new RoomAudit(place).BrokenReferences());
        }
        GoTo(MainMenu.Definition);
        if (isOfThisBuild) Census.OfFiles(roomsFolder).AssertKeepsAllOf(kept);
    }

    [Fact]
    public void A_new_build_lays_the_places_anew_and_keeps_gifts_stickers_looks_hour_and_weather()
    {
        ShortenFirstWait();
        CollectGift();
        LooksOf("Sofa").AddSkin(Looks.WavySofa, save: true);
        LooksOf("Sofa").Show(Looks.WavySofa!);
        Sky.SetDayTime(false);
        Sky.ChangeWeather((int)WeatherState.snow);
        int stickers = Find<GiftMenu>().itemSets[0].current;
        float guitar = Toy("guitar").Transform.X;
        Toy("guitar").Transform.X += 1;

        Saves.JsonBuildVersion = OLDER_BUILD;
        Restart();
        Assert.Equal(guitar, Toy("guitar").Transform.X);
        Assert.Equal(Vector3.One, Toy(DailyGifts.Dinosaur.ObjectName).Transform.LocalScale);
        Assert.Equal((0, stickers), (Gifts.GiftIndex, Find<GiftMenu>().itemSets[0].current));
        Assert.True(HasLook("Sofa", Looks.WavySofa));
        Assert.Equal((false, WeatherState.snow), (Sky.isDaytime, Sky.weatherState));
    }
}
