using Model;

if (args is not [var path])
{
    Console.Error.WriteLine("Usage: dotnet run --project tools/model -- <path of the model>");
    return 1;
}

// Sure above 99 % once nine minutes have passed since the last advert.
File.WriteAllBytes(path, LogisticModel.ToOnnx("features", [0.1f], -48));
return 0;
