using static Content.Pictures.Ui;

namespace Content;

/// <summary>How the phone's buttons look, and the templates of those that it makes by itself.</summary>
internal static class PhoneButtons
{
    private const float BADGE = 40; // to the right of a button's middle, and above it
    // Above the foot of the page.
    private const float DOCK_X = 52;
    private const float DOCK_HEIGHT = 75;

    public static readonly Asset<GameObject> Task = Template("Task", () =>
        Widget.Loose("Task").Button<TaskSelectUIButton>(AppTaxi));

    public static readonly Asset<GameObject> Sleigh = Template("Sleigh", () =>
        Widget.Loose("Sleigh").Button<SantaButton>(AppSleigh));

    public static readonly Asset<GameObject> Contact = Template("Contact", () =>
    {
        Widget frame = Widget.Loose("Contact").Scaled(1.3f);
        frame.Put(ContactFrame);
        TaskSelectUIButton button = frame.Button<TaskSelectUIButton>(PictureMan);
        button.icon!.PreservesAspect = true; // for each face is a little wider or narrower
        return button;
    });

    public static readonly Asset<GameObject> Contacts = Template("Contacts", () =>
        Widget.Loose("Contacts").InDock(-DOCK_X).Button<ContactsButton>(AppContacts));

    /// <summary>Puts a button into the row at the foot of a page.</summary>
    public static T AddToDock<T>(this Widget page, Picture picture) where T : PhoneSystemUIButton, new() =>
        page.Part(picture.Value.Name).InDock(DOCK_X).Button<T>(picture);

    public static T AddButton<T>(this Widget parent, Picture picture, float x = 0, float y = 0)
        where T : PhoneSystemUIButton, new() => parent.Part(picture.Value.Name, x, y).Button<T>(picture);

    /// <summary>It has its own place on a page that lines up its buttons.</summary>
    public static Widget Apart(this Widget part)
    {
        part.Add<LayoutElement>().IgnoresLayout = true;
        return part;
    }

    private static Asset<GameObject> Template<T>(string name, Func<T> make) where T : PhoneSystemUIButton =>
        new($"Phone/Buttons/{name}", () => make().GameObject);

    private static Widget InDock(this Widget button, float x)
    {
        button.From(0.5f, 0).Rect.AnchoredPosition = new Vector2(x, DOCK_HEIGHT);
        return button.Apart();
    }

    private static T Button<T>(this Widget face, Picture picture) where T : PhoneSystemUIButton, new()
    {
        Widget icon = face.Put(picture).Touchable();
        Widget badge = face.Put(BadgeNew, BADGE, -BADGE);
        Widget padlock = face.Put(BadgeLock, BADGE, -BADGE);
        badge.GameObject.IsActiveSelf = padlock.GameObject.IsActiveSelf = false;
        face.Add<Button>().TargetGraphic = icon.Image; // darkens it under a finger

        T button = face.Add<T>();
        button.icon = icon.Image;
        button.lockedIcon = padlock.Image;
        button.notificationImage = badge.Image;
        button.tapAudioClip = Sounds.Phone.Tap;
        button.notificationAudioClip = Sounds.Phone.New;
        return button;
    }
}
