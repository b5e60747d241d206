@echo off
rem Builds what has changed, then opens the game.
setlocal
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
where dotnet >nul 2>nul || (echo Please install the .NET 10 SDK. & exit /b 1)
set "root=%~dp0"
pushd "%root%"
dotnet msbuild Tormelin.slnx -restore -m -nologo -v:quiet -p:Configuration=Release || (popd & exit /b 1)
dotnet artifacts\bin\ContentTool\release\ContentTool.dll artifacts\content build || (popd & exit /b 1)
popd
dotnet "%root%artifacts\bin\Tormelin.Desktop\release\Tormelin.Desktop.dll" %*
