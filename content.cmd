@echo off
rem Pictures, sounds, fonts: build, check, show NAME.
setlocal
cd /d "%~dp0"
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
where dotnet >nul 2>nul || (echo Please install the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0 & exit /b 1)
dotnet msbuild tools\Game.slnf -p:RunAnalyzers=false -restore -m -nologo -v:quiet -p:Configuration=Release || exit /b 1
set tool=dotnet artifacts\bin\ContentTool\release\ContentTool.dll artifacts\content
if not "%~1"=="build" (%tool% assemble || exit /b 1)
%tool% %*
