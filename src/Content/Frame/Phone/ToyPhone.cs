using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The toy phone that the round menu opens over any place, and the two buttons for a waiting vehicle.</summary>
internal static class ToyPhone
{
    internal const float MIDDLE_Y = 4;
    internal const float BUTTONS_Y = 298;
    internal const float BUTTONS_X = 80;

    public static readonly Asset<PhoneSystemManagerData> Tasks = new("Managers/PhoneSystemManagerData", () =>
        new PhoneSystemManagerData { tasks = [.. OfThisGame.Select(task => task.ToInfo()), .. WaysToOthers] });

    private static IEnumerable<PhoneTask> OfThisGame =>
        Declared.In<PhoneTask>(typeof(ToyPhone).Assembly).OrderBy(task => task.Order);

    // They have no vehicle of their own to bring here: their buttons open them.
    private static IEnumerable<PhoneTaskInfo> WaysToOthers =>
        from game in Catalogue.Games
        let icon = GamePictures.IconOf(game.identifier)
        let arrival = App.ArrivalIn(game.id)
        where icon is not null && game.identifier != Platform.Current.AppIdentifier
        select new PhoneTaskInfo
        {
            taskId = game.identifier,
            icon = icon,
            screenType = ScreenType.Apps,
            targetGameId = game.id,
            showIntermediaryScreen = false,
            goToRoomName = arrival.To.Name,
            startLocation = arrival.Start,
        };

    public static PhoneUI AddToyPhone(this Widget layer)
    {
        VehicleNavigatorUIButton bar = layer.AddVehicleBar(); // not on the phone, for it is there while that is put away
        Widget phone = layer.Part("Toy phone").Stretched();
        PhoneUI canvas = phone.Add<PhoneUI>();
        canvas.backgroundUIButton = phone.Cover("Beside", Palette.Dim).Add<Button>();
        canvas.backgroundUIButton.Transition = SelectableTransition.None;

        Widget body = phone.Put(PhoneBody, 0, MIDDLE_Y).Touchable();
        body.AddPages();
        canvas.backButton = body.AddButton<BackUIButton>(ButtonBack, -BUTTONS_X, BUTTONS_Y).GameObject;
        body.AddButton<HomeUIButton>(ButtonHome, BUTTONS_X, BUTTONS_Y);

        canvas.vehicleNavigationUI = bar;
        canvas.taskButtonPrefab = PhoneButtons.Task;
        canvas.showAudioClip = Sounds.Ui.Open;
        canvas.startTaskAudioClip = Sounds.Phone.Call;
        canvas.showSantaButton = OfThisGame.Any(task => task.Id == SantaButton.SANTA_TASK_ID);
        canvas.notificationTaskIds = [.. OfThisGame.Where(task => task.IsAdvertised).Select(task => task.Id)];

        // The round menu folds, or it would hide the vehicle that is called.
        canvas.OnTaskStarted += _ => ManagerRunner.Find<MenuManager>()?.menuMain?.Close(-1, force: false, silent: true);
        return canvas;
    }
}
