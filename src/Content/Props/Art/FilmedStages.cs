using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A theatre stage with a curtain, footlights and three scenes to choose from. A film camera in front of it shows on screens in the room
/// what happens on the stage.
/// </summary>
public static class FilmedStages
{
    private const string LENS = "Theatre/Eye";
    private const float LENS_Z = -10; // units: in front of everything in the room
    private const float FILMED_HEIGHT = 3.44f; // units

    private static readonly Asset<RenderTexture> _film = new("Film of the stage", () => new RenderTexture(158, 118));

    // Films the stage into the texture that is shown on the screens. A Camera component is never saved, so it is added at each visit.
    private static readonly Fitting _lens =
        Fitting.AtEachVisit<Camera>(LENS, (lens, _) =>
        {
            lens.TargetTexture = _film;
            lens.OrthographicSize = FILMED_HEIGHT / 2;
        });

    /// <param name="screens">The screens on which the film is shown: see <see cref="AddScreen"/>.</param>
    /// <returns>The floor of the stage.</returns>
    public static Surface AddFilmedStage(this Stage room, float x, float y, params SpriteRenderer[] screens)
    {
        Piece stage = room.AddFurniture("Theatre", x, y, shadowRadius: 236).Layers(StageBack);
        Piece scene = stage.Put(SceneCastle);
        scene.Tapped().Cycles(scene, SceneCastle, SceneSea, SceneSpace).Sounds(Sounds.House.Page);
        Surface floor = stage.AddShelf(left: -200, right: 200, y: -80).MadeOf(Grounds.Wood);
        stage.AddCurtain();
        stage.AddToggle(StageLampsOff, StageLampsOn, isOn: true, sound: Sounds.Switch.Lamp, glows: true);

        Piece lens = stage.AddPivot("Eye", 0, -251).FindableAs(LENS);
        lens.Transform.LocalZ = LENS_Z;
        room.AddFilmCamera(x + 334, y + 56, lens, screens);
        return floor;
    }

    /// <summary>Adds a screen that hangs from the ceiling. It is dark until a film camera shows its film there.</summary>
    /// <returns>The picture on the screen.</returns>
    public static SpriteRenderer AddScreen(this Stage room, float x, float y)
    {
        Piece screen = room.AddGroup("Screen", x, y).Layers(ScreenDark);
        Piece film = screen.Put(ScreenDark).Glowing();
        film.Renderer.IsEnabled = false;
        screen.Put(ScreenFrame).WobblesWhenPressed(Sounds.Tap.Glass);
        return film.Renderer;
    }

    /// <summary>Adds the curtain, the frame of the stage, and a ledge in front of the curtain.</summary>
    private static void AddCurtain(this Piece stage)
    {
        Piece open = stage.Put(StageCurtainOpen, 0, -454);
        Piece drawn = stage.Put(StageCurtainClosed, 0, -454);
        Switch curtain = stage.AddSwitch().Opens(open, drawn, DoorSounds.Curtain.Reversed); // it is on while the curtain is drawn
        Piece front = stage.Put(StageFront);
        stage.AddShelf(left: -234, right: 234, y: -66).MadeOf(Grounds.Wood);
        curtain.PulledBy(drawn, front.TouchArea(0, -486, width: 440, height: 90));
    }

    /// <param name="lens">What films the stage. It is switched off while the film camera is.</param>
    private static void AddFilmCamera(this Stage room, float x, float y, Piece lens, SpriteRenderer[] screens)
    {
        Piece tripod = room.AddFurniture("Film camera", x, y, shadowRadius: 60);
        Piece off = tripod.Put(StageCameraOff);
        Piece on = tripod.Put(StageCameraOn);
        Switch filming = tripod.AddSwitch().Hides(off).Shows(on).Shows(lens).Loops(Sounds.Pictures.Film);
        tripod.Pressed().CountsAsTap();
        tripod.Tapped().Flips(filming).Wobbles().Sounds(Sounds.Switch.Knob);
        StageCamera works = tripod.Add<StageCamera>();
        works.renderTexture = _film;
        works.spriteRenderers = screens;
        works.clickable = tripod.Clickable;

        // The switch is saved, but the screens are always dark after a load. So the camera is switched off then, too.
        ActionConditions stop = filming.AddIdempotentAction();
        tripod.AfterLoad().Does(stop.Revert);
    }
}
