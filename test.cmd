@echo off
rem Builds what has changed, runs all tests; the last line counts them.
setlocal
cd /d "%~dp0"
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
where dotnet >nul 2>nul || (echo Please install the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0 & exit /b 1)
echo Compiling the game and its tests
dotnet msbuild Tormelin.slnx -restore -m -nologo -v:quiet -p:Configuration=Release || (echo 0 passed, 1 failed& exit /b 1)
dotnet artifacts\bin\ContentTool\release\ContentTool.dll artifacts\content assemble || (echo 0 passed, 1 failed& exit /b 1)
set "dlls="
setlocal enabledelayedexpansion
for /r tests %%p in (*.csproj) do set "dlls=!dlls! artifacts\bin\%%~np\release\%%~np.dll"
if exist artifacts\results rmdir /s /q artifacts\results
dotnet test %dlls% --logger "trx;LogFileName=all.trx" --results-directory artifacts\results %*
set code=%errorlevel%
powershell -NoProfile -Command "$c=([xml](Get-Content artifacts\results\all.trx)).TestRun.ResultSummary.Counters; $f=[int]$c.failed; if (%code% -ne 0 -and $f -eq 0) { $f=1 }; $s=[int]$c.total-[int]$c.passed-[int]$c.failed; $t=$c.passed+' passed, '+$f+' failed'; if ($s -gt 0) { $t+=', '+$s+' skipped' }; $t; exit [int]($f -ne 0 -or [int]$c.passed -eq 0)"
exit /b %errorlevel%
