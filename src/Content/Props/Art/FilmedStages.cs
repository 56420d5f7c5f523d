using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A theatre stage with a curtain, three scenes and footlights, and a film camera that shows it on screens.</summary>
public static class FilmedStages
{
    private const string EYE = "Theatre/Eye";
    private const float SEES_FROM = -10; // units before the room

    private static readonly Asset<RenderTexture> _film = new("Film of the stage", () => new RenderTexture(158, 118));

    private static readonly Fitting _lens =
        Fitting.Of<Camera>(EYE, (lens, _) =>
        {
            lens.TargetTexture = _film;
            lens.OrthographicSize = 1.72f;
        });

    /// <returns>Its boards.</returns>
    public static Surface AddFilmedStage(this Stage room, float x, float y, params SpriteRenderer[] screens)
    {
        Piece stage = room.Stand("Theatre", x, y, shadow: 236).Layers(StageBack);
        Piece scene = stage.Put(SceneCastle);
        scene.Tapped().Cycles(scene, SceneCastle, SceneSea, SceneSpace).Sounds(Sounds.House.Page);
        Surface boards = stage.Shelf(-200, 200, -80).MadeOf(Grounds.Wood);
        Piece parted = stage.Put(StageCurtainOpen, 0, -454);
        Piece drawn = stage.Put(StageCurtainClosed, 0, -454);
        Switch curtain = stage.Switch().Opens(parted, drawn, DoorSounds.Curtain.Reversed);
        Piece front = stage.Put(StageFront);
        stage.Shelf(-234, 234, -66).MadeOf(Grounds.Wood); // before the curtain
        curtain.PulledBy(drawn, front.TouchArea(0, -486, 440, 90));
        stage.Toggle(StageLampsOff, StageLampsOn, isOn: true, sound: Sounds.Switch.Lamp, glows: true);

        Piece eye = stage.Joint("Eye", 0, -251).Marked(EYE);
        eye.Transform.LocalZ = SEES_FROM;
        room.AddFilmCamera(x + 334, y + 56, eye, screens);
        return boards;
    }

    /// <summary>Hangs from the ceiling.</summary>
    public static SpriteRenderer AddScreen(this Stage room, float x, float y)
    {
        Piece screen = room.Thing("Screen", x, y).Layers(ScreenDark);
        Piece picture = screen.Put(ScreenDark).Glowing();
        picture.Renderer.IsEnabled = false;
        screen.Put(ScreenFrame).Answers(Sounds.Tap.Glass);
        return picture.Renderer;
    }

    private static void AddFilmCamera(this Stage room, float x, float y, Piece eye, SpriteRenderer[] screens)
    {
        Piece tripod = room.Stand("Film camera", x, y, shadow: 60);
        Piece off = tripod.Put(StageCameraOff);
        Piece on = tripod.Put(StageCameraOn);
        Switch filming = tripod.Switch().Hides(off).Shows(on).Shows(eye).Loops(Sounds.Pictures.Film);
        tripod.Pressed().CountsAsTap();
        tripod.Tapped().Flips(filming).Wobbles().Sounds(Sounds.Switch.Knob);
        StageCamera works = tripod.Add<StageCamera>();
        works.renderTexture = _film;
        works.spriteRenderers = screens;
        works.clickable = tripod.Clickable;

        // The film is not saved, so nobody finds it running.
        ActionConditions stop = filming.OnlyChanges();
        tripod.AfterLoad().Does(stop.Revert);
    }
}
