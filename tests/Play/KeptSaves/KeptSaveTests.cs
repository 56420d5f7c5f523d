using Content;

namespace Play;

/// <summary>
/// Tests that the game opens worlds that earlier releases have saved. The folder KeptSaves holds those of the first release, of the last
/// one and of the present build. <c>scripts/keep-save</c> adds another as the last step of a release. Never replace one: mend the game
/// instead.
/// </summary>
public class KeptSaveTests() : PresentsTest(LivingRoom.Definition)
{
    private const string OLDER_BUILD = "1";

    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "KeptSaves");

    /// <summary>The file names of the kept saves.</summary>
    public static TheoryData<string> EveryRelease => [.. new DirectoryInfo(_folder).GetFiles().Select(save => save.Name)];

    /// <summary>The index of the last sticker that the child has got.</summary>
    private static int LastSticker => Find<GiftMenu>().itemSets[0].current;

    /// <summary>
    /// A build with a new version lays all places anew. A build with the version of the save keeps all things in them. If this test finds
    /// that such a build has lost or broken things, a place has changed since the save: raise the build version.
    /// </summary>
    [Theory, MemberData(nameof(EveryRelease))]
    public void A_world_of_an_earlier_release_opens_on_the_places_of_now_or_if_none_has_changed_as_it_was(string release)
    {
        // Put the kept save in place of the game's own save folder.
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
        bool isOfThisBuild = build == Saves.BuildVersion; // if not, the game has forgotten all saved places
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
        int lastSticker = LastSticker;
        float guitarX = Toy("guitar").Transform.X;
        Toy("guitar").Transform.X += 1;

        Saves.JsonBuildVersion = OLDER_BUILD;
        Restart();

        // The place is laid anew.
        Assert.Equal(guitarX, Toy("guitar").Transform.X);

        // All else is kept.
        Assert.Equal(0, Gifts.GiftIndex); // the first gift
        Assert.Equal(Vector3.One, Toy(DailyGifts.Dinosaur.ObjectName).Transform.LocalScale); // it is unpacked: until then, its scale is 0
        Assert.Equal(lastSticker, LastSticker);
        Assert.True(HasLook("Sofa", Looks.WavySofa));
        Assert.False(Sky.isDaytime);
        Assert.Equal(WeatherState.snow, Sky.weatherState);
    }
}
