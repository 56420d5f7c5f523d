using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The toy phone, which opens over any room. With it, a child calls people and vehicles, orders pizza, plays small games, and travels to
/// the family's other game.
/// </summary>
internal static class ToyPhone
{
    internal const float MIDDLE_Y = 4; // pixels from the middle of the screen down to that of the phone

    // The buttons "back" and "home" on the phone: pixels from its middle, down and to either side.
    internal const float BUTTONS_Y = 298;
    internal const float BUTTONS_X = 80;

    /// <summary>All that can be started from the phone.</summary>
    public static readonly Asset<PhoneSystemManagerData> Tasks = new("Managers/PhoneSystemManagerData", () =>
        new PhoneSystemManagerData { tasks = [.. OwnTasks.Select(task => task.ToInfo()), .. WaysToOtherGames()] });

    /// <summary>The games of the family to which a child can travel from the running one, with their icons.</summary>
    public static IEnumerable<(GamesData.MinimalGameData Game, Picture Icon)> OtherGames
    {
        get
        {
            foreach (GamesData.MinimalGameData game in Catalogue.Games)
            {
                bool isRunning = game.identifier == Platform.Current.AppIdentifier;
                if (!isRunning && GamePictures.IconOf(game.identifier) is { } icon) yield return (game, icon);
            }
        }
    }

    /// <summary>Each <see cref="PhoneTask"/> that any class declares, in the order of their buttons.</summary>
    private static IEnumerable<PhoneTask> OwnTasks =>
        DeclaredObjects.FindAll<PhoneTask>(typeof(ToyPhone).Assembly).OrderBy(task => task.Order);

    /// <summary>Adds the phone, and behind it the vehicle bar, which stays when the phone closes.</summary>
    public static PhoneUI AddToyPhone(this Widget layer)
    {
        VehicleNavigatorUIButton vehicleBar = layer.AddVehicleBar();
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

        ui.OnTaskStarted += _ => CloseRoundMenu(); // the menu would hide the vehicle that is called
        return ui;
    }

    /// <summary>Describes a button for each other game of the family, which opens that game.</summary>
    private static IEnumerable<PhoneTaskInfo> WaysToOtherGames()
    {
        foreach ((GamesData.MinimalGameData game, Picture icon) in OtherGames)
        {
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
