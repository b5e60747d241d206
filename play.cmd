@echo off
rem Builds what has changed, then opens the game. After a double click the window must stay until the reason is read.
setlocal
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
where dotnet >nul 2>nul || (echo Please install the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0 & pause & exit /b 1)
set "root=%~dp0"
pushd "%root%"
echo Compiling the game; the first time it takes about half a minute
dotnet msbuild tools\Game.slnf -p:RunAnalyzers=false -restore -m -nologo -v:quiet -p:Configuration=Release || (popd & pause & exit /b 1)
dotnet artifacts\bin\ContentTool\release\ContentTool.dll artifacts\content assemble || (popd & pause & exit /b 1)
popd
dotnet "%root%artifacts\bin\Tormelin.Desktop\release\Tormelin.Desktop.dll" %* || (pause & exit /b 1)
