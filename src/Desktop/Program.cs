return Desktop.Launcher.Run(args, () => Content.GameContent.Setup);
