using System.Globalization;
using Crash;

// Kills a playing game again and again and looks at what the next start loads.
//
//     dotnet run -c Release --project tests/Crash 200            200 times, also in the middle of a write
//     dotnet run -c Release --project tests/Crash 200 full       on a small disk that is full half of the time
//     dotnet run -c Release --project tests/Crash 200 patient    a game that saves by itself: how much play is lost?
if (args is ["play", var folder, var manner])
{
    new Player(folder, patient: manner == "patient").Play();
    return 0;
}

int kills = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 200;
string mode = args.Length > 1 ? args[1] : "";
if (mode == "full" && args.Length == 2)
    return SmallDisk.Run(kills);

var killer = new Killer(mode);
killer.Run(kills, lanes: mode == "patient" ? 50 : 4);
Console.WriteLine(killer);
return killer.Faults.Count == 0 ? 0 : 1;
