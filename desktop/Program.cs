using Desktop;
using Engine;
using Tiles;

try
{
    var app = new App(new() { Title = "Tiles", Icon = Sprite.Svg("art/icons/logo", 256, 256), Folder = "tiles" });
    StandIns.Start(args);
    app.Run(ProjectScene.Recipe);
    return 0;
}
catch (StartFailure failure)
{
    Log.Error(failure.Message);
    return 1;
}
