using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The toy phone, which opens over any room. With it, a child calls people and vehicles, orders pizza, plays small games, and travels to
/// the family's other game.
/// </summary>
internal static class ToyPhone
{
    // Where the phone is on the screen, and its two buttons on the phone: pixels from the middle.
    internal const float MIDDLE_Y = 4;
    internal const float BUTTONS_Y = 298;
    internal const float BUTTONS_X = 80;

    /// <summary>All that can be started from the phone.</summary>
    public static readonly Asset<PhoneSystemManagerData> Tasks = new("Managers/PhoneSystemManagerData", () =>
        new PhoneSystemManagerData { tasks = [.. OwnTasks.Select(task => task.ToInfo()), .. WaysToOtherGames()] });

    /// <summary>Each <see cref="PhoneTask"/> that any class declares, in the order of their buttons.</summary>
    private static IEnumerable<PhoneTask> OwnTasks =>
        DeclaredObjects.FindAll<PhoneTask>(typeof(ToyPhone).Assembly).OrderBy(task => task.Order);

    /// <summary>Adds the phone, and the vehicle bar behind it.</summary>
    public static PhoneUI AddToyPhone(this Widget layer)
    {
        VehicleNavigatorUIButton vehicleBar = layer.AddVehicleBar(); // not a part of the phone, because it stays when the phone closes
        Widget phone = layer.AddPart("Toy phone").Stretched();
        PhoneUI ui = phone.Add<PhoneUI>();
        ui.backgroundUIButton = phone.AddCover("Beside", Palette.Dim).Add<Button>(); // a tap beside the phone closes it
        ui.backgroundUIButton.Transition = SelectableTransition.None;

        Widget body = phone.Put(PhoneBody, 0, MIDDLE_Y).Touchable();
        body.AddPages();
        ui.backButton = body.AddButton<BackUIButton>(ButtonBack, -BUTTONS_X, BUTTONS_Y).GameObject;
        body.AddButton<HomeUIButton>(ButtonHome, BUTTONS_X, BUTTONS_Y);

        ui.vehicleNavigationUI = vehicleBar;
        ui.taskButtonPrefab = PhoneButtons.Task;
        ui.showAudioClip = Sounds.Ui.Open;
        ui.startTaskAudioClip = Sounds.Phone.Call;
        ui.showSantaButton = OwnTasks.Any(task => task.Id == SantaButton.SANTA_TASK_ID);
        ui.notificationTaskIds = [.. OwnTasks.Where(task => task.IsAdvertised).Select(task => task.Id)];
        ui.OnTaskStarted += _ => CloseRoundMenu(); // it would hide the vehicle that is called
        return ui;
    }

    /// <summary>Returns a button for each other game of the family. It opens that game.</summary>
    private static IEnumerable<PhoneTaskInfo> WaysToOtherGames()
    {
        foreach (GamesData.MinimalGameData game in Catalogue.Games)
        {
            bool isRunning = game.identifier == Platform.Current.AppIdentifier;
            if (isRunning || GamePictures.IconOf(game.identifier) is not { } icon) continue;
            (PlaceDefinition place, float start) = App.ArrivalIn(game.id);
            yield return new PhoneTaskInfo
            {
                taskId = game.identifier,
                icon = icon,
                screenType = ScreenType.Apps,
                targetGameId = game.id,
                showIntermediaryScreen = false,
                goToRoomName = place.Name,
                startLocation = start,
            };
        }
    }

    private static void CloseRoundMenu()
    {
        const float USUAL_SECONDS = -1; // stands for the menu's own duration

        ManagerRunner.Find<MenuManager>()?.menuMain?.Close(USUAL_SECONDS, force: false, silent: true);
    }
}
