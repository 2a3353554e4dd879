using Core.JsonCore;
using Engine.Assets;

if (args is ["--check-content"])
{
    return ContentCheck.Report(Console.Out, typeof(Json).Assembly);
}

Console.WriteLine("Lantern Isles");
return 0;
