using System.Runtime.InteropServices;

namespace Core.Tests;

/// <summary>
/// Tests the files of a room. A <c>.room</c> file has its things, an <c>.append</c> file those that were sent to the room and
/// wait for its next visit, and an <c>.ids</c> file the identifiers of the things that it was furnished with.
/// </summary>
public class RoomFileTests : RoomTest
{
    [Fact]
    public void Things_sent_to_a_new_room_wait_beside_it_and_become_part_of_it()
    {
        SendToRoom(Chair, World.Outside);
        SendToRoom(Build(() => new GameObject("Cake").Transform), World.Outside);
        Assert.Empty(FindAll<Transform>("Chair"));
        Assert.EndsWith(".append", FileThatHolds("Chair"));

        GoTo(World.Outside);
        Assert.Equal(World.Outside.Room.SaveScene, Chair.GameObject.Scene);
        LeaveAndComeBack();

        Assert.Equal(Path.GetFileName(RoomFileOf(World.Outside)), FileThatHolds("Cake"));
        Assert.False(File.Exists(FileOf(World.Outside, ".append")));
        Assert.Single(FindAll<Transform>("Chair"));
    }

    [Fact]
    public void An_arrival_that_nobody_takes_goes_home_and_one_without_a_home_is_gone()
    {
        byte[] firstIdentifiers = File.ReadAllBytes(FileOf(World.Home, ".ids"));
        Saver.MoveGameObjectToRoom(Build(() => new GameObject("Cake")), World.Outside.Room);
        Saver.MoveGameObjectToRoom(Chair.GameObject, World.Outside.Room);

        GoTo(World.Outside);
        GoTo(World.Home);

        Assert.Equal(["Chair"], Census.OfFiles(Saves.GetRoomsPath()).Things.Select(thing => thing.Name));
        Assert.Single(FindAll<Transform>("Chair"));
        Assert.Equal(firstIdentifiers, File.ReadAllBytes(FileOf(World.Home, ".ids")));
    }

    [Fact]
    public void A_move_rewrites_only_the_files_that_it_changes()
    {
        GoTo(World.Menu);
        GoTo(World.Home);
        File.SetLastWriteTimeUtc(RoomFileOf(World.Menu), DateTime.UnixEpoch);

        SendToRoom(Chair, World.Outside);

        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(RoomFileOf(World.Menu)));
    }

    [Fact]
    public void On_a_full_disk_the_old_save_stays_and_the_game_starts_on_it()
    {
        Chair.X = 3;
        PauseAndResume();
        Chair.X = 5;
        Disk.IsFull = true;

        Restart();
        Saves.IsDaytime = false;

        ExpectError("full");
        Assert.Equal((3, false), (Chair.X, Saves.IsDaytime));
    }

    [Fact]
    public void A_toy_sent_to_a_damaged_room_is_there_when_that_room_starts_anew_each_time()
    {
        GoTo(World.Outside);
        foreach (string name in new[] { "Cake", "Pie" })
        {
            GoTo(World.Home);
            Truncate(RoomFileOf(World.Outside));
            SendToRoom(Build(() => new GameObject(name).Transform), World.Outside);

            GoTo(World.Outside);

            ExpectError("is set aside");
            Assert.Single(FindAll<Transform>(name));
        }
        Assert.All([".room.old", ".ids.old", ".room.2.old"], ending => Assert.True(File.Exists(FileOf(World.Outside, ending))));
        Assert.DoesNotContain(Scenes.Loaded, scene => scene.Name.Contains("Load("));
        Assert.Equal("Main", Scenes.Active.Name);
    }

    [Fact]
    public void A_toy_is_not_lost_with_a_room_whose_damage_shows_only_as_it_is_loaded()
    {
        World.Outside.Things = () => _ = new GameObject("Bench");
        GoTo(World.Outside);
        GoTo(World.Home);
        byte[] room = File.ReadAllBytes(RoomFileOf(World.Outside));
        int namePosition = room.AsSpan().IndexOf(MemoryMarshal.AsBytes("Bench".AsSpan()));
        room.AsSpan(namePosition - sizeof(int), sizeof(int)).Fill(0x7f); // makes the length before the name far too large
        File.WriteAllBytes(RoomFileOf(World.Outside), room);

        SendToRoom(Chair, World.Outside);
        GoTo(World.Outside);

        ExpectError("is set aside");
        Assert.Single(FindAll<Transform>("Chair"));
        Assert.Single(FindAll<Transform>("Bench"));
    }

    [Fact]
    public void A_damaged_file_of_arrivals_is_set_aside_alone()
    {
        SendToRoom(Chair, World.Outside);
        Truncate(FileOf(World.Outside, ".append"));

        GoTo(World.Outside);

        ExpectError("is set aside");
        Assert.Equal([FileOf(World.Outside, ".append.old")], AppFileInterface.FileInterface.GetFiles(Saves.GetRoomsPath(), ".old"));
    }

    [Fact]
    public void Arrivals_of_before_a_reset_do_not_cost_those_after_it()
    {
        SendToRoom(Chair, World.Outside);
        GoTo(World.Outside);
        StartNewWorld(World.Home.Things);

        SendToRoom(Chair, World.Outside);
        GoTo(World.Outside);

        Assert.Single(FindAll<Transform>("Chair"));
    }

    [Fact]
    public void The_search_for_a_home_passes_over_files_that_are_damaged_or_too_short()
    {
        string folder = Saves.GetRoomsPath();
        byte[] sought = BitConverter.GetBytes(70_000);
        File.WriteAllBytes($"{folder}/a.ids", sought); // too short, because the number of identifiers comes first
        File.WriteAllBytes($"{folder}/b.ids", [.. sought, 0, 0]);
        File.WriteAllBytes($"{folder}/c.ids", [1, 0, 0, 0, .. sought]);

        Assert.Equal($"{folder}/c.ids", RoomSaver.GetInitialIdentifiersFileFromIdentifier(folder, 70_000));
        ExpectError("multiple of 4");
    }

    private static string FileThatHolds(string name) =>
        Assert.Single(Census.OfFiles(Saves.GetRoomsPath()).Things, thing => thing.Name == name).Place;

    private static string FileOf(TestWorld.Place place, string ending) => Path.ChangeExtension(RoomFileOf(place), ending);

    /// <summary>Damages a file by cutting off its end.</summary>
    private static void Truncate(string file) => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);

    /// <summary>Moves a thing into the file of another room, which will take it in at its next visit.</summary>
    private void SendToRoom(Component thing, TestWorld.Place to)
    {
        to.Room.RoomSaver.handledUnlinked.AddListener((_, _, _) => true, order: -1);
        Saver.MoveGameObjectToRoom(thing.GameObject, to.Room.Name);
    }
}
