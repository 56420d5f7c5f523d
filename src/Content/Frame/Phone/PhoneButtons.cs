using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// Adds buttons to the pages of the toy phone. Here are also the templates of those buttons that the phone itself creates while the game
/// runs, one for each task or person.
/// </summary>
internal static class PhoneButtons
{
    public static readonly Asset<GameObject> Task = Template("Task", () =>
        Widget.Detached("Task").MakeButton<TaskSelectUIButton>(AppTaxi));

    public static readonly Asset<GameObject> Sleigh = Template("Sleigh", () =>
        Widget.Detached("Sleigh").MakeButton<SantaButton>(AppSleigh));

    public static readonly Asset<GameObject> Contact = Template("Contact", () =>
    {
        Widget frame = Widget.Detached("Contact").Scaled(1.3f);
        frame.Put(ContactFrame);
        TaskSelectUIButton button = frame.MakeButton<TaskSelectUIButton>(PictureMan);
        button.icon!.PreservesAspect = true; // faces differ a little in width
        return button;
    });

    public static readonly Asset<GameObject> Contacts = Template("Contacts", () =>
        Widget.Detached("Contacts").InDock(isLeft: true).MakeButton<ContactsButton>(AppContacts));

    /// <summary>Adds the right one of the two buttons at the foot of the first page. The phone itself adds the left one.</summary>
    public static T AddToDock<T>(this Widget page, Picture picture) where T : PhoneSystemUIButton, new() =>
        page.AddPart(picture.Value.Name).InDock(isLeft: false).MakeButton<T>(picture);

    /// <param name="x">Distance to the right from the parent's middle, in pixels.</param>
    /// <param name="y">Distance down from the parent's middle, in pixels.</param>
    public static T AddButton<T>(this Widget parent, Picture picture, float x = 0, float y = 0)
        where T : PhoneSystemUIButton, new() => parent.AddPart(picture.Value.Name, x, y).MakeButton<T>(picture);

    /// <summary>Lets a part stay where it is put, on a page that lines up its other parts in rows.</summary>
    public static Widget KeptOutOfRows(this Widget part)
    {
        part.Add<LayoutElement>().IgnoresLayout = true;
        return part;
    }

    private static Asset<GameObject> Template<T>(string name, Func<T> make) where T : PhoneSystemUIButton =>
        new($"Phone/Buttons/{name}", () => make().GameObject);

    private static Widget InDock(this Widget button, bool isLeft)
    {
        // Pixels from the middle of the page's lower edge.
        const float X = 52;
        const float Y = 75;

        button.AnchoredAt(0.5f, 0).Rect.AnchoredPosition = new Vector2(isLeft ? -X : X, Y);
        return button.KeptOutOfRows();
    }

    /// <summary>Makes a part a button with a picture, a badge for news and a padlock. The phone shows the latter two when needed.</summary>
    private static T MakeButton<T>(this Widget part, Picture picture) where T : PhoneSystemUIButton, new()
    {
        const float BADGE_OFFSET = 40; // pixels from the button's middle, to the right and up

        Widget icon = part.Put(picture).Touchable();
        Widget badge = part.Put(BadgeNew, BADGE_OFFSET, -BADGE_OFFSET);
        Widget padlock = part.Put(BadgeLock, BADGE_OFFSET, -BADGE_OFFSET);
        badge.GameObject.IsActiveSelf = false;
        padlock.GameObject.IsActiveSelf = false;
        part.Add<Button>().TargetGraphic = icon.Image; // which darkens under a finger

        T button = part.Add<T>();
        button.icon = icon.Image;
        button.lockedIcon = padlock.Image;
        button.notificationImage = badge.Image;
        button.tapAudioClip = Sounds.Phone.Tap;
        button.notificationAudioClip = Sounds.Phone.New;
        return button;
    }
}
